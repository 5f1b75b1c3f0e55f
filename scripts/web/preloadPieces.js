/**
 * Stands in the page's head by itself. Whoever is signed in needs more than the first load, and the browser fetches it
 * before that one asks for it.
 */
function preloadPieces(pieces) {
  window.pieces = pieces;
  if (!localStorage.getItem('zentrova.erp.staff.session.v1')) return;

  const { shared, areas, texts } = pieces;
  // The first tab lies underneath every screen.
  const addresses = [location.pathname, '/workbench'];
  const needed = areas.filter((area) => addresses.some((address) => new RegExp(area.addresses).test(address)));
  const language = localStorage.getItem('zentrova.erp.staff.locale.v1') ?? navigator.language;
  const locale = Object.keys(texts).find((name) => name === language || name.slice(0, 2) === language.slice(0, 2));
  for (const file of [shared, ...needed.map((area) => area.file), ...(texts[locale] ?? [])]) {
    document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: file }));
  }
}

module.exports = { preloadPieces };
