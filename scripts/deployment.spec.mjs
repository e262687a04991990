/*
 * Compiles the deployment template with the application's own options and takes the compiler's
 * type errors as the list of values still to be supplied. Nothing is written: `refused` swaps the
 * template's text in memory and returns the pieces of source that the errors mark.
 */
import ts from 'typescript';
import { expect, it } from 'vitest';

const template = 'src/environments/deployment.template.ts';
const { config } = ts.readConfigFile('tsconfig.app.json', ts.sys.readFile);
const { options } = ts.parseJsonConfigFileContent(config, ts.sys, '.');

/** The values that the compiler refuses, by their names. */
function refused(fillIn = (text) => text) {
  const host = ts.createCompilerHost(options);
  const { readFile } = host;
  // The original function is kept above because this replacement calls it. The comparison needs
  // the name exactly as the root list below gives it.
  host.readFile = (name) => (name === template ? fillIn(readFile(name)) : readFile(name));
  const program = ts.createProgram([template, 'src/build-constants.d.ts'], options, host);
  const file = program.getSourceFile(template);
  return program
    .getSemanticDiagnostics(file)
    .map(({ start, length }) => file.text.slice(start, start + length));
}

it('lets no deployment leave without what it has to supply', () => {
  const names = refused();
  const required = ['webAppUrl', 'capital', 'storagePassphrase', 'captcha'];
  const optional = ['webAppUrlQB', 'street2', 'borrower', 'clickToCall', 'analytics'];
  expect(names).toEqual(expect.arrayContaining(required));
  expect(names.filter((name) => optional.includes(name))).toEqual([]);
});

it('asks for every value in the template', () => {
  expect(refused((text) => text.replaceAll("''", "'x'").replaceAll('null', '1'))).toEqual([]);
});
