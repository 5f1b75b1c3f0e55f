/**
 * Hands on what an export takes from inside Expo, Metro or React, where nobody promises that it stays. Without it the app
 * would still run, but start slower or lack a file, so the export ends instead.
 */
function expected(what, value) {
  if (value) return value;
  throw new Error(`This export found no ${what}. "When Expo is updated" in the README says where to look.`);
}

module.exports = { expected };
