import { root, tools } from './project.mjs';

/** The server's address in the web build that is tested; each browser is told which demo server answers there. */
export const apiAddress = 'http://api.demo.invalid';

export const buildFolder = (name) => `${root}/dist/${name}`;

/** The build of a release; for the phones it is compiled to bytecode. */
export const exportCommand = (platform, folder = buildFolder(platform)) => ({
  command: [tools.expo, 'export', '--platform', platform, '--output-dir', folder],
  env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_API_BASE_URL: apiAddress },
});
