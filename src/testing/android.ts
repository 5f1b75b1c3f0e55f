import { Platform } from 'react-native';

/** For tests with sheets: their iPhone never reports that one has left the screen. */
beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));
afterEach(() => jest.restoreAllMocks());
