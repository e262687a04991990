// Finds the translation keys that the application uses and that the French or English texts lack.
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import * as ng from '@angular/compiler';
import ts from 'typescript';
import { projectFolder } from './install-packages.mjs';

const read = (file) => readFileSync(join(projectFolder, file), 'utf8');
/**
 * Only the top level is read: a key is one flat string with dots in it, not a path through nested
 * objects.
 */
const keysOf = (language) =>
  Object.keys(JSON.parse(read(`public/assets/i18n/${language}/base.json`)));
const keys = { fr: keysOf('fr'), en: keysOf('en') };

/** Keys that may lack a text. */
const exceptions = [
  { key: /^loadTranslation$/, languages: ['fr', 'en'], why: 'only has the texts loaded' },
  { key: /^Ok$/, languages: ['fr', 'en'], why: 'reads the same in both languages' },
];

/** "login" of "login.form.next": a text that begins like this is a key, wherever it stands. */
const groupOf = (text) => /^(\p{L}+)\.[\w.-]*$/u.exec(text)?.[1];
/**
 * With the key "login.form.next" the group "login" is known; keys without a dot give undefined and
 * drop out.
 */
const groups = new Set(keys.fr.map(groupOf).filter(Boolean));
/** A path such as "login.form" only stands for the keys below it. */
const isPath = (text) => keys.fr.some((key) => key.startsWith(`${text}.`));
const looksLikeKey = ({ text }) => groups.has(groupOf(text)) && !isPath(text);

const faults = new Set();

/** `continues`: the rest of the key is only known when the application runs. */
function check({ text, continues }, place) {
  // A template that opens with a placeholder gives an empty beginning, which every key would
  // match.
  if (text.trim() === '') return;
  for (const [language, known] of Object.entries(keys)) {
    const isKnown = continues ? known.some((key) => key.startsWith(text)) : known.includes(text);
    const isException = exceptions.some(
      (exception) => exception.key.test(text) && exception.languages.includes(language),
    );
    if (isKnown || isException) continue;
    faults.add(`${place}  ${language}: no key ${continues ? 'begins with' : 'is'} "${text}"`);
  }
}

/** Expressions whose texts were taken as parts of a larger one. */
const taken = new WeakSet();

/** The texts that an expression may give; `readExpression` knows its kind, in code or in a template. */
function textsOf(expression, readExpression) {
  // Marked before it is read, and each part in turn, so that the later walk over the same tree
  // does not judge a piece by itself.
  taken.add(expression);
  // A text that ends with a dot, such as "login.errors.", counts as a beginning unless the reader
  // has settled `continues` itself.
  const { text, parts = [], continues = text?.endsWith('.') } = readExpression(expression);
  if (text !== undefined) return [{ text, continues }];
  return parts
    .flatMap((part) => textsOf(part, readExpression))
    .map((found) => ({ ...found, continues: continues || found.continues }));
}

function readTemplateExpression(ast) {
  if (ast instanceof ng.LiteralPrimitive) {
    return typeof ast.value === 'string' ? { text: ast.value } : {};
  }
  if (ast instanceof ng.TemplateLiteral) {
    // `login.${step}.title` gives "login." and continues: only what stands before the first
    // placeholder can be compared.
    return { text: ast.elements[0].text, continues: ast.expressions.length > 0 };
  }
  if (ast instanceof ng.ParenthesizedExpression) return { parts: [ast.expression] };
  if (ast instanceof ng.Conditional) return { parts: [ast.trueExp, ast.falseExp] };
  if (ast instanceof ng.Binary) return readOperation(ast.operation, ast.left, ast.right);
  return {};
}

function readCodeExpression(node) {
  if (ts.isStringLiteralLike(node)) return { text: node.text };
  if (ts.isTemplateExpression(node)) return { text: node.head.text, continues: true };
  if (ts.isParenthesizedExpression(node)) return { parts: [node.expression] };
  if (ts.isArrayLiteralExpression(node)) return { parts: node.elements };
  if (ts.isConditionalExpression(node)) return { parts: [node.whenTrue, node.whenFalse] };
  if (ts.isBinaryExpression(node)) {
    return readOperation(node.operatorToken.getText(), node.left, node.right);
  }
  return {};
}

function readOperation(operator, left, right) {
  // Only the left side begins the key. In 'login.' + step + '.title' the left side is itself a
  // sum, so the reading descends to 'login.'.
  if (operator === '+') return { parts: [left], continues: true };
  // Either side may be the result here. Other operators give no text, and the walk meets their
  // operands on their own later.
  return ['||', '??'].includes(operator) ? { parts: [left, right] } : {};
}

class TemplateVisitor extends ng.CombinedRecursiveAstVisitor {
  constructor(placeAt) {
    super();
    this.placeAt = placeAt;
  }

  visit(node) {
    const { start } = node.sourceSpan;
    // Nodes of the template carry a location object with an offset, expressions a plain number.
    const place = this.placeAt(start.offset ?? start);
    // Under the pipe every text found has to be a key; elsewhere only those that look like one are
    // checked.
    if (node instanceof ng.BindingPipe && node.name === 'translate') {
      textsOf(node.exp, readTemplateExpression).forEach((text) => check(text, place));
    } else if (node instanceof ng.TmplAstTextAttribute) {
      [{ text: node.value }].filter(looksLikeKey).forEach((text) => check(text, place));
    } else if (!taken.has(node)) {
      textsOf(node, readTemplateExpression)
        .filter(looksLikeKey)
        .forEach((text) => check(text, place));
    }
    // Descends last, so that the parts of this node are already marked as taken.
    super.visit(node);
  }
}

function checkTemplate(template, placeAt) {
  const visitor = new TemplateVisitor(placeAt);
  ng.parseTemplate(template, '').nodes.forEach((node) => visitor.visit(node));
}

/** Calls whose texts name something else: a control of a form, an element, a stored value. */
const otherNames = /\.(get|has|set|getData|saveData|querySelector|querySelectorAll|closest)$/;
const translation = /translat\w*(\.(instant|get|stream))?$/i;

function checkCode(node, placeAt) {
  if (ts.isImportDeclaration(node) || ts.isTypeNode(node)) return;
  const place = placeAt(node.getStart());
  if (ts.isCallExpression(node) && node.arguments.length > 0) {
    const called = node.expression.getText();
    // A function, because calling it marks the argument as taken; for other calls the walk has to
    // find the argument unmarked.
    const texts = () => textsOf(node.arguments[0], readCodeExpression);
    // Asked first, since a call such as translate.get also matches `otherNames`.
    if (translation.test(called)) texts().forEach((text) => check(text, place));
    else if (otherNames.test(called)) texts();
  }
  if (ts.isPropertyAssignment(node)) {
    taken.add(node.name);
    if (node.name.getText() === 'template' && ts.isStringLiteralLike(node.initializer)) {
      // One past the opening quote, so that offsets in the template count from its first
      // character.
      const start = node.initializer.getStart() + 1;
      checkTemplate(node.initializer.text, (offset) => placeAt(start + offset));
      return;
    }
  }
  if (!taken.has(node)) {
    textsOf(node, readCodeExpression)
      .filter(looksLikeKey)
      .forEach((text) => check(text, place));
  }
  ts.forEachChild(node, (child) => checkCode(child, placeAt));
}

for (const name of readdirSync(join(projectFolder, 'src/app'), { recursive: true })) {
  const file = join('src/app', name);
  if (!/\.(ts|html)$/.test(file) || file.endsWith('.spec.ts')) continue;
  const content = read(file);
  const placeAt = (offset) => `${file}:${content.slice(0, offset).split('\n').length}`;
  // For code, the `true` sets the parent links, through which getText() and getStart() find their
  // source file.
  if (file.endsWith('.html')) checkTemplate(content, placeAt);
  else checkCode(ts.createSourceFile(file, content, ts.ScriptTarget.Latest, true), placeAt);
}

if (faults.size > 0) {
  console.error([...faults].join('\n'));
  process.exit(1);
}
