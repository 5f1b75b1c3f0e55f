/*
 * Turns an order status into a look: an icon on a coloured tile, or a tinted chip with a label.
 * Both go through toneOf, so a status gets its icon and its colours from a single entry. The chip
 * takes its background from fillOf in StatusPill, which keeps its tints in line with the pills
 * there.
 */
import Check from 'lucide/dist/esm/icons/check.mjs';
import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import Truck from 'lucide/dist/esm/icons/truck.mjs';
import { StyleSheet, View } from 'react-native';
import { AppText, type TextColor } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing, white } from '@/ui/theme';
import { fillOf } from './StatusPill';

/**
 * `color` is for the chip's text and tint, `tile` for the square behind the icon; the two needn't
 * match.
 */
type Tone = { color: TextColor; Icon: IconShape; tile: string };

const { accent } = Colors.light;
const done: Tone = { color: 'success', Icon: Check, tile: '#16A34A' };
const onTheWay: Tone = { color: 'accent', Icon: Truck, tile: accent };

/**
 * Keys must be lower case, because toneOf lowers the status before it looks it up.
 */
const tones = new Map<string, Tone>([
  ['completed', done],
  ['received', done],
  ['paid', done],
  ['shipped', onTheWay],
  ['delivering', onTheWay],
  ['confirmed', { ...onTheWay, Icon: ClipboardList }],
]);
/**
 * Stands for every status without an entry. Its chip is in the warning colour, though its tile
 * keeps the accent.
 */
const open: Tone = { color: 'warning', Icon: ClipboardList, tile: accent };

/**
 * 'Shipped' finds the entry for 'shipped'; an unknown word or an empty one falls back to `open`.
 * The status must be a string, as null would throw here.
 */
const toneOf = (status: string) => tones.get(status.toLowerCase()) ?? open;

export function OrderStatusIcon({ status }: { status: string }) {
  const { Icon, tile } = toneOf(status);
  return <IconTile Icon={Icon} fill={tile} />;
}

export function IconTile({ Icon, fill }: { Icon: IconShape; fill: string }) {
  return (
    <View style={[styles.tile, { backgroundColor: fill }]}>
      <IconDrawing of={Icon} color={white} size={18} />
    </View>
  );
}

/** Also takes a fixed status, for its tone alone. */
export function OrderStatusChip({ label, status }: { label: string; status: string }) {
  const { color } = toneOf(status);
  return (
    <View style={[styles.chip, fillOf(color)]}>
      <AppText size="xs" weight="medium" color={color}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.sm },
  // The server's words may be long ones.
  chip: { maxWidth: '60%', paddingHorizontal: Spacing.two, paddingVertical: Spacing.one, borderRadius: Radius.sm },
});
