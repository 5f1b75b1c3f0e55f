import { act, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { apiRequest } from '@/frame/restClient';
import '@/testing/android';
import { answer } from '@/testing/alerts';
import { openApp, pass, press } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { ActionBar } from './ActionBar';
import { RecordActions } from './RecordActions';

const call = (name: string) => () => apiRequest(`/gates/1/${name}`, { method: 'POST' });
const sheet = (title: string) => ({ title, confirmLabel: 'Confirm' });

/** A gate of the warehouse, and what can be done with it. */
function Gate() {
  return (
    <RecordActions
      refresh={[]}
      record={['gate', 1]}
      actions={{
        open: { label: 'Open', sheet: sheet('Open it?'), write: { run: call('open'), success: 'The gate is open.' } },
        shut: { label: 'Shut', sheet: sheet('Shut it?'), write: { run: call('shut') } },
        paint: { label: 'Paint', waitsFor: [], sheet: sheet('Paint it?'), write: { run: call('paint') } },
        remove: {
          label: 'Remove',
          right: 'erp:order:cancel',
          sheet: sheet('Remove it?'),
          write: { run: call('remove') },
        },
        print: { label: 'Printed', disabled: true, sheet: sheet('Print it?'), write: { run: call('print') } },
        oil: { label: 'Oil', offered: false, sheet: sheet('Oil it?'), write: { run: call('oil') } },
        customs: { label: 'To the customs', href: undefined },
        language: {
          label: 'To the language',
          underMore: true,
          href: { pathname: '/settings/[panel]', params: { panel: 'language' } },
        },
      }}
    />
  );
}

const button = (name: string) => screen.getByRole('button', { name });
const openGate = (...permissions: string[]) => openApp('/order/1', { permissions }, { '(app)/order/[id]': Gate });
const sent = () => requests().flatMap(({ path }) => path.match(/gates.1.(.*)/)?.[1] ?? []);

it.each([
  [[], ['Open', 'More', 'Shut', 'Paint', 'Printed']],
  [['erp:order:cancel'], ['Open', 'More', 'Shut', 'Paint', 'Remove', 'Printed']],
])('offers who has the rights %j: %j', async (permissions, labels) => {
  await openGate(...permissions);
  expect(screen.getAllByRole('button').map((shown) => shown.props.accessibilityLabel)).toEqual(labels);
  expect(button('Printed')).toBeDisabled();
  await press('More');
  await press('To the language');
  expect(screen.getByText('Display Language')).toBeVisible();
});

it('leads with the first action that can be done', async () => {
  const actions = [
    { id: 'return', label: 'Nothing to return', disabled: true },
    { id: 'print', label: 'Print' },
    { id: 'remark', label: 'Remark', underMore: true },
  ];
  render(<ActionBar actions={actions.map((action) => ({ ...action, onPress: () => {} }))} />);
  const labels = screen.getAllByRole('button').map((shown) => shown.props.accessibilityLabel);
  expect(labels).toEqual(['Nothing to return', 'Print', 'More']);
});

it('lets the writes wait for each other, and keeps their failures apart', async () => {
  const stuck = refusal(1400, 'The gate is stuck.');
  respond('/gates/1/open', () => new Promise((resolve) => setTimeout(() => resolve(stuck()), 5000)));
  await openGate();
  await press('Open');
  await press('Confirm');
  await press('Close');
  expect(button('Shut')).toBeDisabled();
  await press('Paint');
  expect(button('Confirm')).toBeDisabled();

  await pass(5000);
  await answer('OK');
  expect(button('Confirm')).toBeEnabled();
  expect(screen.queryByText('The gate is stuck.')).toBeNull();
  await press('Close');
  await press('Open');
  expect(screen.getByText('The gate is stuck.')).toBeVisible();
  expect(sent()).toEqual(['open']);
});

it('puts a sheet away when a notification opens another page over its own', async () => {
  await openGate();
  await press('Open');
  act(() => router.push('/settings/language'));
  await pass(100);
  act(() => router.back());
  await pass(100);
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull();
  await press('Open');
  expect(button('Confirm')).toBeEnabled();
});
