const voice = document.createElement('div');
voice.setAttribute('role', 'status');
voice.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
document.body.append(voice);

let timer: ReturnType<typeof setTimeout>;

export function say(text: string): void {
  // A screen reader says what changes there: the same text again only where it was gone for a moment.
  voice.textContent = '';
  clearTimeout(timer);
  timer = setTimeout(() => (voice.textContent = text), 100);
}
