export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
  // Japanese lines break between phrases, never inside a word; other languages break as ever.
  document.documentElement.style.wordBreak = 'auto-phrase';
}

export function holdPage(): () => void {
  const hold = (event: BeforeUnloadEvent) => event.preventDefault();
  window.addEventListener('beforeunload', hold);
  return () => window.removeEventListener('beforeunload', hold);
}
