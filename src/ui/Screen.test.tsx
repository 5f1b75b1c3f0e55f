import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router, Stack, useLocalSearchParams } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Profiler } from 'react';
import { RefreshControl, ScrollView, Text, TextInput, type HostInstance, type View } from 'react-native';
import { Screen } from './Screen';
import { scrollIntoSight } from './scrollToPart';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

describe('a pull', () => {
  const pull = () => act(async () => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  const after = (milliseconds: number, error?: Error) =>
    jest.fn(
      () => new Promise<void>((resolve, reject) => setTimeout(() => (error ? reject(error) : resolve()), milliseconds)),
    );

  test.each([
    ['a quick refresh', after(100), 640],
    ['a failed one', after(100, new Error('No connection')), 640],
    ['a slow one', after(2000), 2000],
  ])('shows %s for as long as it takes, but at least 640 ms, and starts no second one', async (_, onRefresh, time) => {
    render(<Screen onRefresh={onRefresh} />);
    expect(screen.queryByText('Syncing data')).toBeNull();

    await pull();
    await pass(time - 20);
    await pull();
    screen.getByText('Syncing data');
    await pass(40);
    expect(screen.queryByText('Syncing data')).toBeNull();
    expect(onRefresh).toHaveBeenCalledTimes(1);

    await pull();
    expect(onRefresh).toHaveBeenCalledTimes(2);
  });
});

describe('the place where a page was left', () => {
  const drawn = jest.fn();

  function List() {
    const { page } = useLocalSearchParams<{ page?: string }>();
    return (
      <Profiler id="list" onRender={drawn}>
        <Screen>
          <Text>List {page}</Text>
        </Screen>
      </Profiler>
    );
  }

  const scrollTo = () => screen.UNSAFE_getByType(ScrollView).instance.scrollTo as jest.Mock;
  const scroll = (y: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x: 0, y } } });

  test('comes back with its parameters, and a pull beyond the top leaves it alone', async () => {
    renderRouter({ list: List }, { initialUrl: '/list?page=1' });
    await pass(50);
    scroll(300);
    scroll(-30);

    act(() => router.setParams({ page: '2' }));
    await pass(50);
    expect(scrollTo()).toHaveBeenLastCalledWith({ y: 0, animated: false });

    act(() => router.setParams({ page: '1' }));
    await pass(50);
    expect(scrollTo()).toHaveBeenLastCalledWith({ y: 300, animated: false });
  });

  test('a list neither moves nor is drawn again while a detail lies over it', async () => {
    renderRouter(
      { _layout: () => <Stack />, list: List, 'item/[id]': () => <Text>Detail</Text> },
      { initialUrl: '/list' },
    );
    await pass(50);
    scroll(200);
    scrollTo().mockClear();
    drawn.mockClear();

    act(() => router.push('./item/5'));
    await pass(50);
    expect(screen.getByText('Detail')).toBeVisible();
    act(() => router.back());
    await pass(50);
    expect(scrollTo()).not.toHaveBeenCalled();
    expect(drawn).not.toHaveBeenCalled();
  });
});

test('the field that one types in stays above the keyboard, with room for what it finds', () => {
  const top = 250;
  const field = { measureLayout: jest.fn((_page, onSuccess) => onSuccess(0, top, 300, 48)) } as Partial<HostInstance>;
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as HostInstance);
  render(<Screen />);
  const page = screen.UNSAFE_getByType(ScrollView);
  const { scrollTo, getNativeScrollRef }: { [Name in 'scrollTo' | 'getNativeScrollRef']: jest.Mock } = page.instance;
  getNativeScrollRef.mockReturnValue({});
  const layOut = (height: number) => fireEvent(page, 'layout', { nativeEvent: { layout: { height } } });

  layOut(700);
  layOut(600);
  expect(scrollTo).not.toHaveBeenCalled();
  fireEvent.scroll(page, { nativeEvent: { contentOffset: { x: 0, y: 20 } } });
  layOut(300);
  expect(scrollTo.mock.calls).toEqual([[{ y: top + 48 - 300 / 2 }]]);
  layOut(700);
  expect(scrollTo).toHaveBeenCalledTimes(1);
});

test('a menu that opens low on the page comes into sight; above a keyboard, where it has no room, its search field', () => {
  const scrollTo = jest.fn();
  const openMenu = (pageHeight: number) => {
    const view = { measureInWindow: jest.fn((tell) => tell(0, 80, 390, pageHeight)) };
    const menu = {
      measureInWindow: jest.fn((tell) => tell(16, 250, 358, 284)),
      measureLayout: jest.fn((_page, tell) => tell(16, 900, 358, 284)),
    };
    const page: unknown = { getNativeScrollRef: () => view, scrollTo };
    scrollIntoSight({ current: page as ScrollView }, { current: menu as Partial<View> as View });
  };
  openMenu(600);
  expect(scrollTo).not.toHaveBeenCalled();
  openMenu(400);
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 900 + 284 + 8 - 400 });
  openMenu(220);
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 900 - 8 });
});

test('a page that is covered takes no taps, so that a glove’s second one opens nothing more', async () => {
  const List = () => (
    <Screen>
      <Text>First row</Text>
    </Screen>
  );
  renderRouter({ _layout: () => <Stack />, list: List, item: () => <Text>Detail</Text> }, { initialUrl: '/list' });
  const row = screen.getByText('First row');
  /** As the phone asks: from the outermost view to the one that was touched. */
  const isTapKept = () => {
    for (let view: typeof row | null = row; view; view = view.parent) {
      if (view.props.onStartShouldSetResponderCapture?.()) return true;
    }
    return false;
  };
  expect(isTapKept()).toBe(false);
  act(() => router.push('./item'));
  expect(isTapKept()).toBe(true);
  act(() => router.back());
  expect(isTapKept()).toBe(false);
});
