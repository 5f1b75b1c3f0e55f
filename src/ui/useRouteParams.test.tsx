import { screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { openApp, pass, type } from '@/testing/openApp';
import { textParam, useRouteParams } from './useRouteParams';

it.each(['3%50', '100%', '%25', 'a+b & c=#1'])('the word %j stays as it is typed', async (word) => {
  function Search() {
    const [{ keyword }, choose] = useRouteParams({ keyword: textParam });
    return <TextInput aria-label="Search" value={keyword} onChangeText={(text) => choose({ keyword: text })} />;
  }
  await openApp('/settings', {}, { '(app)/(tabs)/settings': Search });
  type('Search', word);
  await pass(100);
  expect(screen.getByLabelText('Search')).toHaveDisplayValue(word);
});
