import NativePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';

export type DateTimePickerProps = {
  /** What a screen reader calls it. */
  label: string;
  value: Date;
  /** Gets a moment on the minute. */
  onChange: (value: Date) => void;
  onClose: () => void;
};

/**
 * Asks for a day and a time, from the moment at which it is mounted: Android in two dialogs, an iPhone by wheels in the
 * page (it never closes these by itself), the browser in its own field.
 */
export function DateTimePicker(props: DateTimePickerProps) {
  return Platform.OS === 'ios' ? <Wheels {...props} /> : <Dialogs {...props} />;
}

function Wheels({ label, value, onChange }: DateTimePickerProps) {
  return (
    <NativePicker
      accessibilityLabel={label}
      mode="datetime"
      display="spinner"
      value={value}
      onValueChange={(_, chosen) => onChange(onTheMinute(chosen))}
    />
  );
}

function Dialogs({ value, onChange, onClose }: DateTimePickerProps) {
  const [day, setDay] = useState<Date>();
  const finish = (chosen: Date) => {
    onChange(onTheMinute(chosen));
    onClose();
  };
  return (
    <NativePicker
      key={day ? 'time' : 'day'}
      mode={day ? 'time' : 'date'}
      is24Hour
      value={day ?? value}
      onValueChange={(_, chosen) => (day ? finish(chosen) : setDay(chosen))}
      onDismiss={onClose}
    />
  );
}

function onTheMinute(moment: Date): Date {
  const minute = new Date(moment);
  minute.setSeconds(0, 0);
  return minute;
}
