import { useEffect, useRef } from 'react';
import type { DateTimePickerProps } from './DateTimePicker';

export function DateTimePicker({ label, value, onChange, onClose }: DateTimePickerProps) {
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => {
    field.current?.focus();
    try {
      field.current?.showPicker();
    } catch {
      // Without its calendar the field can still be typed in.
    }
  }, []);
  return (
    <input
      ref={field}
      type="datetime-local"
      aria-label={label}
      defaultValue={fieldText(value)}
      // Without it the year takes up to six digits, and so the first ones of the time that is typed after it.
      max="9999-12-31T23:59"
      onChange={({ target }) => {
        // A year that is typed as 26 comes as 0026.
        const moment = new Date(target.value.replace(/^00/, '20'));
        if (!Number.isNaN(moment.getTime())) onChange(moment);
      }}
      onBlur={onClose}
      style={{ boxSizing: 'border-box', width: '100%', minHeight: 44, padding: 8, font: '16px sans-serif' }}
    />
  );
}

/** The field takes and gives local time without a zone, such as "2026-03-09T14:05". */
function fieldText(moment: Date): string {
  const local = new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 16);
}
