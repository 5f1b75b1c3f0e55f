import ClipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs';
import CreditCard from 'lucide/dist/esm/icons/credit-card.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import { StyleSheet, View } from 'react-native';
import { isPermitted } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import { Spacing, widthForText } from '@/ui/theme';
import { TileButton } from '@/ui/TileButton';
import { financeModes, type FinanceMode } from './financeModes';

const quickActions: { mode: FinanceMode; label: MessageKey; Icon: IconShape }[] = [
  { mode: 'cod', label: 'finance.quick.collections', Icon: WalletCards },
  { mode: 'driver', label: 'finance.quick.payments', Icon: CreditCard },
  { mode: 'tradeRecord', label: 'finance.quick.flow', Icon: ReceiptText },
  { mode: 'customerBill', label: 'finance.quick.bills', Icon: ClipboardCheck },
];

type Props = { active: FinanceMode; onMode: (mode: FinanceMode) => void };

/** Links to the modes that are used most. Those that the account may not see stay in their place, dimmed. */
export function FinanceQuickActions({ active, onMode }: Props) {
  const { t } = useI18n();
  const granted = useSessionStore((session) => session.permissions);
  return (
    <View style={styles.row}>
      {quickActions.map(({ mode, label, Icon }) => (
        <TileButton
          key={mode}
          Icon={Icon}
          label={t(label)}
          disabled={!isPermitted(granted, financeModes[mode].view)}
          onPress={() => (mode === active ? undefined : onMode(mode))}
          style={[styles.tile, { minWidth: widthForText(64) }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.one },
  tile: { flex: 1 },
});
