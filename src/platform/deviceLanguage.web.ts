export function deviceLanguage(): string | undefined {
  return navigator.language;
}
