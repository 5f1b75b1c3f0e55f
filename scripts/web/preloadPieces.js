/**
 * The page's head holds the source of this function alone, so it uses nothing from outside. Whoever is signed in needs
 * more than the first load, and the browser fetches it before that one asks for it.
 */
function preloadPieces(pieces) {
  window.pieces = pieces;
  pieces.needed = { areas: [], texts: [] };
  if (!localStorage.getItem('zentrova.erp.staff.session.v1')) return;

  // The first tab lies underneath every screen.
  const addresses = [location.pathname, '/workbench'];
  const areas = pieces.areas.filter((area) => addresses.some((address) => new RegExp(area.addresses).test(address)));
  const language = localStorage.getItem('zentrova.erp.staff.locale.v1') ?? navigator.language;
  const locales = Object.keys(pieces.texts);
  const locale = locales.find((name) => name === language || name.slice(0, 2) === language.slice(0, 2));
  const texts = pieces.texts[locale] ?? [];
  pieces.needed = { areas: areas.map(({ name }) => name), texts };
  for (const file of [pieces.shared, ...areas.map((area) => area.file), ...texts]) {
    document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: file }));
  }
}

module.exports = { preloadPieces };
