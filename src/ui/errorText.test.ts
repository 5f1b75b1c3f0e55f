import { ApiError } from '@/frame/restClient';
import { errorText } from './errorText';

it.each([
  ['the server’s words', new ApiError('The gate is stuck.', { code: 1400 }), 'The gate is stuck.'],
  ['the app’s own', new Error('Weigh it first'), 'Weigh it first'],
  ['nothing of a browser’s', new TypeError('Failed to fetch'), 'Try again'],
  ['nothing of a phone’s', Object.assign(new Error('Not authorized'), { code: 'ERR_LOCATION' }), 'Try again'],
  ['nothing of what is no error', 'E17', 'Try again'],
])('shows %s', (_, error, text) => {
  expect(errorText(error, 'Try again')).toBe(text);
});
