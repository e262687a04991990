// Builds the application as it ships; takes the options of `ng build`. The framework leaves hundreds of
// small shared files, each a way to the server and back on a slow line: joined, they are a fraction.
import { spawnSync } from 'node:child_process';
import { projectFolder } from './install-packages.mjs';

const { status } = spawnSync(
  process.execPath,
  ['node_modules/@angular/cli/bin/ng.js', 'build', ...process.argv.slice(2)],
  {
    cwd: projectFolder,
    stdio: 'inherit',
    env: { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' },
  },
);
process.exit(status ?? 1);
