// Runs after each build. The login page is made of many small files, which a browser would ask for one
// after the other, and only once the application runs. Named in the index page, they come at the start.
import { readFile, readdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { projectFolder } from './install-packages.mjs';

const importedFile = /(?:from|import)\s*"\.\/([\w$-]+\.js)"/g;

async function preloadLogin(folder) {
  const scripts = new Map();
  for (const file of await readdir(folder)) {
    if (file.endsWith('.js')) scripts.set(file, await readFile(join(folder, file), 'utf8'));
  }
  const files = new Set([...scripts.keys()].filter((file) => isLogin(scripts.get(file))));
  if (files.size !== 1) throw new Error(`${files.size} files of ${folder} hold the login page.`);
  // The loop goes on to what it adds.
  for (const file of files) {
    for (const [, imported] of scripts.get(file).matchAll(importedFile)) files.add(imported);
  }

  const index = join(folder, 'index.html');
  const page = await readFile(index, 'utf8');
  const links = [...files]
    .filter((file) => !page.includes(file))
    .map((file) => `<link rel="modulepreload" href="${file}">`);
  await writeFile(index, page.replace('</body>', `${links.join('')}</body>`));
}

/** The component's selector stands in its own file only. */
const isLogin = (code) => /["`]quorvane-login["`]/.test(code);

const builds = join(projectFolder, 'dist');
for (const brand of await readdir(builds)) await preloadLogin(join(builds, brand));
