import { ConfirmationSheet, type ConfirmationSheetProps } from './ConfirmationSheet';
import type { Write } from './useWrite';

export type WriteSheetTexts = Omit<ConfirmationSheetProps, 'visible' | 'loading' | 'error' | 'onClose' | 'onConfirm'>;

/** Confirms a write, with its reason where it takes one. The sheet closes by itself once the server has accepted. */
export function WriteSheet({ write, ...texts }: WriteSheetTexts & { write: Write }) {
  return (
    <ConfirmationSheet
      {...texts}
      visible={write.sheet.visible}
      loading={write.running}
      error={write.error}
      onClose={write.sheet.close}
      onConfirm={write.start}
    />
  );
}
