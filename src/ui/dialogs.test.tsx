// eslint-disable-next-line no-restricted-imports -- Here one stands in for the phone's system.
import { Alert, AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { ask, notify } from './dialogs';

/** Android's own way: whatever alert is open closes when another one comes, and none is shown of an app that is away. */
function androidAlerts() {
  let open: Parameters<typeof Alert.alert> | undefined;
  const close = () => {
    const closed = open;
    open = undefined;
    return closed;
  };
  jest.spyOn(Alert, 'alert').mockImplementation((...alert) => {
    if (AppState.currentState === 'background') return;
    close()?.[3]?.onDismiss?.();
    open = alert;
  });
  return {
    title: () => open?.[0],
    press: (label: string) =>
      close()?.[2]
        ?.find(({ text }) => text === label)
        ?.onPress?.(),
    back: () => (open?.[3]?.cancelable ? close()?.[3]?.onDismiss?.() : undefined),
  };
}

it('shows an alert again that Android has closed for another one', async () => {
  const screen = androidAlerts();
  const left = ask({ title: 'Leave?', confirmLabel: 'Yes', cancelLabel: 'No' });
  const read = jest.fn();
  void notify({ title: 'Saved' }).then(read);
  void notify({ title: 'Printed' });
  screen.press('OK');
  expect(screen.title()).toBe('Saved');
  screen.back();
  screen.press('OK');
  expect(screen.title()).toBe('Leave?');
  screen.press('Yes');
  await expect(left).resolves.toBe(true);
  expect(read).toHaveBeenCalledTimes(1);
  expect(screen.title()).toBeUndefined();

  const stayed = ask({ title: 'Leave?', confirmLabel: 'Yes' });
  screen.back();
  await expect(stayed).resolves.toBe(false);
});

it('shows all that has happened while the app was away, of which no phone shows anything by itself', async () => {
  const screen = androidAlerts();
  const watches = new Set<(state: AppStateStatus) => void>();
  jest.mocked(AppState.addEventListener).mockImplementation((_, watch) => {
    watches.add(watch);
    return { remove: () => watches.delete(watch) } as Partial<NativeEventSubscription> as NativeEventSubscription;
  });
  const become = (state: 'active' | 'background') => {
    Object.assign(AppState, { currentState: state });
    for (const watch of watches) watch(state);
  };
  become('background');
  const told = Promise.all([notify({ title: 'Not saved' }), notify({ title: 'Printed' })]);
  become('active');
  for (const title of ['Printed', 'Not saved']) {
    expect(screen.title()).toBe(title);
    screen.press('OK');
  }
  await told;

  become('background');
  void notify({ title: 'Sent' });
  become('active');
  expect(screen.title()).toBe('Sent');
  screen.press('OK');
  expect(screen.title()).toBeUndefined();
});

it('keeps a report that offers a second try until somebody has pressed a button', async () => {
  const screen = androidAlerts();
  const again = ask({ title: 'Not sent', confirmLabel: 'Retry', outlivesPage: true });
  screen.back();
  screen.press('Retry');
  await expect(again).resolves.toBe(true);
});
