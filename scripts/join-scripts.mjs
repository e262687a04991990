// Runs after each build. The framework leaves hundreds of small scripts, each a way to the server and back
// on a slow line, and a browser asks for those of the login page only once the application runs. Here they
// are joined, the login page's into one file, and the index page names that one: it comes at the start.
import { readFile, readdir, rm, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { rolldown } from 'rolldown';
import { projectFolder } from './install-packages.mjs';

const importedFile = /(?:from|import)\s*"\.\/([\w$-]+\.js)"/g;
const preloaded = /<link rel="modulepreload"[^>]*>/g;
const preloadedData = /<link\s+rel="preload"[^>]*>/g;
/** The component's selector stands in its own file only. */
const isLogin = (code) => /["`]quorvane-login["`]/.test(code);

async function readScripts(folder) {
  const names = (await readdir(folder)).filter((name) => /^(main|chunk)-.+\.js$/.test(name));
  const read = async (name) => [name, await readFile(join(folder, name), 'utf8')];
  return new Map(await Promise.all(names.map(read)));
}

/** A script and all that it cannot run without. */
function needed(scripts, first) {
  const names = new Set([first]);
  // The loop goes on to what it adds.
  for (const name of names) {
    for (const [, imported] of scripts.get(name).matchAll(importedFile)) names.add(imported);
  }
  return names;
}

async function joinScripts(folder) {
  const index = join(folder, 'index.html');
  const page = await readFile(index, 'utf8');
  const [main] = page.match(/main-[\w-]+\.js/);
  const scripts = await readScripts(folder);
  const [login, ...others] = [...scripts.keys()].filter((name) => isLogin(scripts.get(name)));
  if (!login || others.length > 0) throw new Error(`Which file of ${folder} holds the login page?`);
  // Joined before: the build was of another brand.
  if (page.includes(login)) return;

  const ofStart = needed(scripts, main);
  const ofLogin = needed(scripts, login);
  const isOnlyOfLogin = (file) => ofLogin.has(basename(file)) && !ofStart.has(basename(file));
  const bundle = await rolldown({
    input: join(folder, main),
    preserveEntrySignatures: 'allow-extension',
  });
  // Texts and picture would share the line with the scripts: they come while these start.
  const [texts, picture] = ['fetch', 'image'].map((kind) => {
    const links = (page.match(preloadedData) ?? []).filter((link) => link.includes(`as="${kind}"`));
    return JSON.stringify(links.join(''));
  });
  const opensLogin = String.raw`/^(#\/?)?(login|$)/.test(location.hash)`;
  const askForData = `document.head.insertAdjacentHTML('beforeend', ${texts} + (${opensLogin} ? ${picture} : ''));`;
  const { output } = await bundle.generate({
    entryFileNames: 'main-[hash].js',
    intro: ({ isEntry }) => (isEntry ? askForData : ''),
    chunkFileNames: 'chunk-[hash].js',
    // The names are short already.
    minify: { mangle: false, compress: false },
    codeSplitting: {
      includeDependenciesRecursively: false,
      groups: [{ name: 'login', test: isOnlyOfLogin }],
    },
  });
  await bundle.close();

  await Promise.all([...scripts.keys()].map((name) => rm(join(folder, name))));
  await Promise.all(output.map(({ fileName, code }) => writeFile(join(folder, fileName), code)));
  const start = output.find(({ isEntry }) => isEntry);
  const first = output.find(({ code }) => isLogin(code));
  await writeFile(
    index,
    page
      .replaceAll(preloaded, '')
      .replaceAll(preloadedData, '')
      .replace(main, start.fileName)
      .replace('</body>', `<link rel="modulepreload" href="${first.fileName}"></body>`),
  );
}

const builds = join(projectFolder, 'dist');
for (const brand of await readdir(builds)) await joinScripts(join(builds, brand));
