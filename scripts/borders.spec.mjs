/*
 * Runs the borders rule alone on one-line sources and checks whether it objects. Each row gives
 * the importing file below src/app, its code, and whether the import may stand. Only the file's
 * path decides its folder, so none of these files has to exist.
 */
import { Linter } from 'eslint';
import { parser } from 'typescript-eslint';
import { expect, it } from 'vitest';
import { borders } from './borders.mjs';

it.each([
  ['core/popup/popup.ts', "import type { Member } from '@app/records/member/member';", false],
  ['core/popup/popup.ts', "import { Field } from '../../ui/field/field';", false],
  ['records/member/member.ts', "import { Popup } from '@app/core/popup/popup';", true],
  ['ui/field/field.ts', "import { Header } from '@app/frame/header/header';", false],
  ['ui/field/field.ts', "import type { Refund } from '@app/employeeArea/refund/refund';", false],
  ['frame/header/header.ts', "import { Field } from '@app/ui/field/field';", true],
  ['drh/home/home.ts', "import { Header } from '@app/frame/header/header';", true],
  ['drh/home/home.ts', "import { Header } from '../../frame/header/header';", false],
  ['drh/home/home.ts', "import { Table } from '../table/table';", true],
  ['drh/home/home.ts', "const load = () => import('@app/employeeArea/refund/refund');", false],
  ['drh/home/home.ts', "export * from '../../membership/membership';", false],
  ['dispense/home/home.ts', "import { Identity } from '@app/membership/identity/identity';", true],
  ['membership/bank/bank.ts', "import { Motive } from '@app/dispense/motive/motive';", false],
  ['employeeArea/home.ts', "import { guard } from '@app/routing/account-type-guard';", false],
  ['routing/drh.routes.ts', "const load = () => import('@app/drh/home/home');", true],
])('in %s: %s %s', (file, code, isAllowed) => {
  // The rule measures this relative path against the absolute src/app, which resolves it from the
  // working folder: the tests have to run from the project folder.
  const faults = new Linter().verify(
    code,
    {
      files: ['**/*.ts'],
      languageOptions: { parser },
      plugins: { house: { rules: { borders } } },
      rules: { 'house/borders': 'error' },
    },
    `src/app/${file}`,
  );
  // Both messages of the rule come under this one id, so a crossed border and a climbing path look
  // alike here. Code that fails to parse gives a null id and fails either way.
  expect(faults.map(({ ruleId }) => ruleId)).toEqual(isAllowed ? [] : ['house/borders']);
});
