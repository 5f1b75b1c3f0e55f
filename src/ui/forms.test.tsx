import { act, fireEvent, render, renderHook, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { ConfirmationSheet, type ConfirmationSheetProps } from './ConfirmationSheet';
import { SearchFilterBar } from './SearchFilterBar';
import { SelectField } from './SelectField';
import { useDraft } from './useDraft';

describe('SelectField', () => {
  const options = [
    { value: '1', label: 'North', description: 'Harbour road' },
    { value: '2', label: 'South' },
  ];

  it('shows the option whose value reads the same, and gives back the option’s own value', async () => {
    const onChange = jest.fn();
    render(<SelectField label="Warehouse" options={options} value={1} onChange={onChange} allowClear />);
    const field = screen.getByRole('button', { name: 'Warehouse', expanded: false });
    expect(screen.getByText('North')).toBeVisible();

    await userEvent.press(field);
    await userEvent.press(screen.getByRole('button', { name: /North/, selected: true }));
    await userEvent.press(field);
    await userEvent.press(screen.getByRole('button', { name: 'None' }));
    expect(onChange.mock.calls).toEqual([['1'], [null]]);
    expect(screen.queryByText('South')).toBeNull();
  });

  it('finds one among thousands by its name or description, and draws them as one scrolls', async () => {
    const customers = Array.from({ length: 5000 }, (_, index) => ({
      value: index + 1,
      label: `Customer ${index + 1}`,
      description: index === 4000 ? 'Harbour road' : 'Restaurant',
    }));
    const onChange = jest.fn();
    render(<SelectField label="Customer" options={customers} value={null} onChange={onChange} allowClear />);
    await userEvent.press(screen.getByRole('button', { name: 'Customer' }));
    const rows = () => screen.queryAllByText(/^Customer \d/);
    expect(rows().length).toBeLessThan(100);

    const height = 230;
    for (let y = 0; !screen.queryByText('Customer 100'); y += height) {
      const nativeEvent = {
        contentOffset: { x: 0, y },
        contentSize: { width: 300, height: rows().length * 62 },
        layoutMeasurement: { width: 300, height },
      };
      expect(y).toBeLessThan(nativeEvent.contentSize.height);
      fireEvent.scroll(screen.getByText('Customer 1'), { nativeEvent });
    }
    expect(rows().length).toBeLessThan(200);

    const search = screen.getByLabelText('Search');
    fireEvent.changeText(search, 'nobody');
    expect(screen.getByText('No matching options')).toBeVisible();
    fireEvent.changeText(search, 'HARBOUR 4001');
    expect(rows()).toHaveLength(1);
    await userEvent.press(screen.getByText('Customer 4001'));
    expect(onChange.mock.calls).toEqual([[4001]]);
    expect(screen.queryByLabelText('Search')).toBeNull();
  });

  it('says that there is nothing to choose from', () => {
    render(<SelectField label="Warehouse" options={[]} value={null} onChange={jest.fn()} />);
    expect(screen.getByText('No Warehouse options')).toBeVisible();
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe('ConfirmationSheet', () => {
  const onConfirm = jest.fn();
  const onClose = jest.fn();
  const sheet = (props: Partial<ConfirmationSheetProps> = {}) => (
    <ConfirmationSheet
      visible
      title="Reject the return"
      confirmLabel="Reject"
      reasonLabel="Reason"
      reasonRequired
      onClose={onClose}
      onConfirm={onConfirm}
      {...props}
    />
  );
  beforeEach(() => jest.clearAllMocks());

  it('refuses a blank reason, then hands on the trimmed one', async () => {
    render(sheet());
    await userEvent.type(screen.getByLabelText('Reason'), '   ');
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    expect(screen.getByText('Please enter a reason')).toBeVisible();
    expect(onConfirm).not.toHaveBeenCalled();

    await userEvent.type(screen.getByLabelText('Reason'), 'Broken seal ');
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    expect(onConfirm).toHaveBeenCalledWith('Broken seal');
    expect(screen.queryByText('Please enter a reason')).toBeNull();
  });

  it('starts afresh at each showing', async () => {
    const { rerender } = render(sheet());
    const field = () => screen.getByLabelText('Reason');
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    expect(screen.getByText('Please enter a reason')).toBeVisible();
    await userEvent.type(field(), 'Late');

    rerender(sheet({ visible: false }));
    rerender(sheet());
    expect(field()).toHaveDisplayValue('');
    expect(screen.queryByText('Please enter a reason')).toBeNull();
  });

  it('begins with what is there, and hands that on where nothing is typed', async () => {
    const note = {
      reasonRequired: false,
      initialValue: ' By the gate ',
      inputMultiline: false,
      closeLabel: 'Put away',
    };
    const { rerender } = render(sheet({ ...note, visible: false }));
    rerender(sheet(note));
    await userEvent.clear(screen.getByLabelText('Reason'));
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    await userEvent.press(screen.getByRole('button', { name: 'Put away' }));
    rerender(sheet({ ...note, visible: false }));
    rerender(sheet(note));
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    expect(onConfirm.mock.calls).toEqual([[''], ['By the gate']]);
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  it('keeps a failed write’s reason and says why it failed', async () => {
    const { rerender } = render(sheet());
    await userEvent.type(screen.getByLabelText('Reason'), 'Broken seal');
    rerender(sheet({ error: new Error('The return is closed') }));
    expect(screen.getByText('The return is closed')).toBeVisible();
    expect(screen.getByLabelText('Reason')).toHaveDisplayValue('Broken seal');

    rerender(sheet({ error: 'E17', errorFallback: 'Not rejected' }));
    expect(screen.getByText('Not rejected')).toBeVisible();
  });

  it('has a phone’s screen reader say what is wrong, each thing once', async () => {
    const said = () =>
      jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls.map(([text]) => text);
    const { rerender } = render(sheet());
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    const error = new Error('The return is closed');
    rerender(sheet({ error }));
    rerender(sheet({ error }));
    expect(said()).toEqual(['Please enter a reason', 'The return is closed']);
  });

  it('can be put away but not confirmed again while the write runs', async () => {
    render(sheet({ loading: true, reasonRequired: false }));
    await userEvent.press(screen.getByRole('button', { name: 'Reject' }));
    await userEvent.press(screen.getByRole('button', { name: 'Cancel' }));
    expect(onConfirm).not.toHaveBeenCalled();
    expect(onClose).not.toHaveBeenCalled();

    await userEvent.press(screen.getByRole('button', { name: 'Close' }));
    await userEvent.press(screen.getByTestId('sheet-backdrop'));
    expect(onClose).toHaveBeenCalledTimes(2);
  });
});

describe('SearchFilterBar', () => {
  const onChangeText = jest.fn();
  const bar = (value: string) => <SearchFilterBar value={value} onChangeText={onChangeText} placeholder="Search" />;
  const field = () => screen.getByLabelText('Search');

  it('keeps what is typed while the letters before it come back', () => {
    const { rerender } = render(bar(''));
    for (const text of ['a', 'ap', 'app']) fireEvent.changeText(field(), text);
    expect(onChangeText.mock.calls).toEqual([['a'], ['ap'], ['app']]);
    for (const echo of ['a', 'ap', 'app']) {
      rerender(bar(echo));
      expect(field()).toHaveDisplayValue('app');
    }
  });

  it('follows a word that changes from outside, each time', () => {
    const { rerender } = render(bar('pear'));
    for (const value of ['', 'pear', '']) {
      rerender(bar(value));
      expect(field()).toHaveDisplayValue(value);
    }
  });
});

it('a save of a draft takes what it sent only, and that lies over the record until it is read again', () => {
  const old = { record: { price: '4', stock: '1' }, readAt: Date.now() - 1 };
  const { result, rerender } = renderHook((props: typeof old) => useDraft(props.record, props.readAt), {
    initialProps: old,
  });
  act(() => result.current.change({ price: '5', stock: '2' }));
  const sent = result.current;
  act(() => result.current.change({ stock: '3' }));
  act(() => sent.markSaved());
  expect(result.current).toMatchObject({ values: { price: '5', stock: '3' }, changed: true });

  rerender({ record: { price: '5.00', stock: '2' }, readAt: Date.now() });
  expect(result.current.values).toEqual({ price: '5.00', stock: '3' });
  act(() => result.current.markSaved());
  expect(result.current.changed).toBe(false);
});
