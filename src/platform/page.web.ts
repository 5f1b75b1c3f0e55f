export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
}

export function holdPage(): () => void {
  const hold = (event: BeforeUnloadEvent) => event.preventDefault();
  window.addEventListener('beforeunload', hold);
  return () => window.removeEventListener('beforeunload', hold);
}
