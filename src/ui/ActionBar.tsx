import Ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button, type ButtonTone } from './Button';
import { DetailActionBar } from './DetailActionBar';
import type { IconShape } from './IconDrawing';
import { MoreActionsSheet } from './MoreActionsSheet';
import { SectionHeader } from './SectionHeader';
import { SurfaceCard } from './SurfaceCard';
import { Spacing } from './theme';

export type OfferedAction = {
  id: string;
  label: string;
  /** The name of the action in a bar where another one leads. */
  shortLabel?: string;
  Icon?: IconShape;
  /** Without one, the action that leads a bar is filled in the main colour, and the others are outlined. */
  tone?: ButtonTone;
  /** Needed less often: stands under More, unless it is the first. */
  underMore?: boolean;
  /** The button stays in sight: its label says why the action can't be taken. */
  disabled?: boolean;
  /** Takes no press for a moment, and looks no different. */
  locked?: boolean;
  loading?: boolean;
  onPress: () => void;
};

type Props = { actions: OfferedAction[]; moreTitle?: string };

/**
 * The actions side by side. The first that can be done leads: a More shares a row with it, and the others stand around
 * these two. What can't be done keeps its place among them, but is never the widest.
 */
export function ActionBar({ actions, moreTitle }: Props) {
  const { t } = useI18n();
  const [moreVisible, setMoreVisible] = useState(false);
  const shown = actions.filter(({ underMore }, index) => index === 0 || !underMore);
  const more = actions.filter((action) => !shown.includes(action));
  const lead = shown.find(({ disabled }) => !disabled) ?? shown[0];
  if (!lead) return null;
  const hasMore = more.length > 0;
  // Of three or more, the last one would often fill a row by itself.
  const buttonStyle = hasMore || actions.length < 3 ? styles.filling : styles.fitting;
  const size = actions.length < 3 ? 'md' : 'sm';
  return (
    <>
      <DetailActionBar>
        <View style={styles.actions}>
          {shown.map((action) => {
            const leads = action === lead;
            const { id, label, shortLabel = label, tone = 'ghost', disabled } = action;
            const button = (
              <ActionButton
                key={id}
                action={leads ? action : { ...action, label: shortLabel, tone }}
                size={disabled ? 'sm' : leads && hasMore ? 'md' : size}
                style={disabled ? styles.fitting : buttonStyle}
              />
            );
            if (!leads || !hasMore) return button;
            return (
              <View key={id} style={styles.lead}>
                {button}
                <Button tone="ghost" Icon={Ellipsis} iconOnly onPress={() => setMoreVisible(true)}>
                  {t('details.order.action.more')}
                </Button>
              </View>
            );
          })}
        </View>
      </DetailActionBar>
      <MoreActionsSheet
        title={moreTitle ?? t('details.order.action.more')}
        actions={more}
        visible={moreVisible}
        onClose={() => setMoreVisible(false)}
      />
    </>
  );
}

type CardProps = { title: string; description?: string; actions: OfferedAction[] };

/** Actions of one kind, where a page has several kinds of them. */
export function ActionCard({ title, description, actions }: CardProps) {
  return (
    <SurfaceCard>
      <SectionHeader title={title} />
      {description ? (
        <AppText size="sm" color="secondary">
          {description}
        </AppText>
      ) : null}
      <View style={styles.inCard}>
        {actions.map((action) => (
          <ActionButton key={action.id} action={{ tone: 'ghost', ...action }} size="sm" style={styles.fitting} />
        ))}
      </View>
    </SurfaceCard>
  );
}

type ButtonProps = { action: OfferedAction; size: 'md' | 'sm'; style: ViewStyle };

function ActionButton({ action, size, style }: ButtonProps) {
  const { label, Icon, tone, disabled, locked, loading, onPress } = action;
  // A small button has room for its label only.
  const drawn = size === 'md' ? Icon : undefined;
  return (
    <Button
      tone={tone}
      size={size}
      Icon={drawn}
      disabled={disabled || locked}
      loading={loading}
      onPress={onPress}
      style={style}
    >
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({
  actions: {
    flex: 1,
    // On a wide screen the buttons stay within reach of each other.
    maxWidth: 560,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: Spacing.two,
  },
  inCard: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  lead: { width: '100%', flexDirection: 'row', justifyContent: 'flex-end', gap: Spacing.two },
  filling: { flexGrow: 1, flexShrink: 1 },
  fitting: { flexShrink: 1 },
});
