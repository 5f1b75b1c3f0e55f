import type { TextInputProps } from 'react-native';
import { Colors, touchSize } from './theme';

/** Enter closes a phone's keyboard by taking the focus away; at a desk one goes on from the search. */
const leftByEnter = matchMedia('(pointer: coarse)').matches;

export const searchField: TextInputProps = { inputMode: 'search', blurOnSubmit: leftByEnter };

const cross = `<svg xmlns='http://www.w3.org/2000/svg' width='18' height='18' viewBox='0 0 24 24' fill='none' stroke='${Colors.light.textSecondary}' stroke-width='2' stroke-linecap='round'><path d='M18 6 6 18M6 6l12 12'/></svg>`;

// React Native's styles hide the browser's own button, which is also smaller than a finger. While the field is empty,
// its room is the placeholder's.
const style = document.createElement('style');
style.textContent = `
  [type=search]:not(:placeholder-shown)::-webkit-search-cancel-button {
    display: block; appearance: none; width: ${touchSize}px; height: ${touchSize}px; margin-inline-end: -12px; cursor: pointer;
    background: url("data:image/svg+xml,${encodeURIComponent(cross)}") center no-repeat;
    opacity: 1; pointer-events: auto;
  }
  /* An iPhone enlarges the page, for good, at a tap into smaller letters than these. */
  @supports (-webkit-touch-callout: none) {
    [type=search] { font-size: 16px !important; }
  }
`;
document.head.append(style);
