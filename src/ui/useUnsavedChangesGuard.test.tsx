import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { AppText } from './AppText';
import { BackButton } from './AppTopBar';
import { Button } from './Button';
import { ask } from './dialogs';
import { useUnsavedChangesGuard } from './useUnsavedChangesGuard';

function NameForm() {
  const [name, setName] = useState('Hansen');
  const [saved, setSaved] = useState('Hansen');
  useUnsavedChangesGuard(name !== saved);

  const saveAndLeave = () => {
    router.back();
    // The saved record reaches the page a moment after it has asked to leave.
    setTimeout(() => setSaved(name), 0);
  };
  return (
    <>
      <BackButton />
      <TextInput accessibilityLabel="Name" value={name} onChangeText={setName} />
      <Button onPress={saveAndLeave}>Save</Button>
    </>
  );
}

jest.mock('./dialogs');
const question = jest.mocked(ask);
const field = () => screen.queryByLabelText('Name');

async function settle() {
  await act(() => jest.advanceTimersByTimeAsync(1));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}

async function open(initialUrl: '/' | '/settings') {
  question.mockClear();
  useSessionStore.setState({ token: 'token-1' });
  renderRouter(
    {
      _layout: () => <Stack />,
      index: () => <AppText>Home</AppText>,
      settings: NameForm,
      login: () => <AppText>Sign in</AppText>,
    },
    { initialUrl },
  );
  await settle();
}

async function edit(name: string) {
  await open('/');
  act(() => router.push('/settings'));
  fireEvent.changeText(screen.getByLabelText('Name'), name);
  await settle();
}

it('keeps a page with unsaved changes until they are given up, then goes where it was asked to', async () => {
  await edit('Jansen');
  question.mockResolvedValueOnce(false);
  await press('Back');
  expect(question).toHaveBeenCalledWith(expect.objectContaining({ title: 'Discard unsaved changes?' }));
  expect(field()).toHaveDisplayValue('Jansen');

  question.mockResolvedValueOnce(true);
  act(() => router.replace('/login'));
  await settle();
  expect(screen.getByText('Sign in')).toBeVisible();
  expect(field()).toBeNull();
  expect(question).toHaveBeenCalledTimes(2);
});

it('asks once, however often one presses', async () => {
  await edit('Jansen');
  question.mockReturnValueOnce(new Promise(() => undefined));
  await press('Back');
  await press('Back');
  expect(question).toHaveBeenCalledTimes(1);
});

it.each([
  { when: 'nothing has changed', name: 'Hansen', leave: () => press('Back') },
  { when: 'a save ends and leaves at once', name: 'Jansen', leave: () => press('Save') },
  {
    when: 'the session ends',
    name: 'Jansen',
    leave: async () => {
      act(() => {
        useSessionStore.setState({ token: null });
        router.replace('/login');
      });
      await settle();
    },
  },
])('lets the page go without a question when $when', async ({ name, leave }) => {
  await edit(name);
  await leave();
  expect(field()).toBeNull();
  expect(question).not.toHaveBeenCalled();
});

it('leads back to the start from a page that was opened by a link', async () => {
  await open('/settings');
  await press('Back');
  expect(screen.getByText('Home')).toBeVisible();
});
