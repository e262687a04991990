// Draws the icon font and its classes. Run it after a change to a drawing and commit what it writes:
//
//   npm install --no-save lucide-static pathkit-wasm svgicons2svgfont svg2ttf ttf2woff ttf2eot ttf2woff2
//   node scripts/make-icon-font.mjs
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { Readable } from 'node:stream';
import startPathKit from 'pathkit-wasm/bin/pathkit.js';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';
import ttf2eot from 'ttf2eot';
import ttf2woff from 'ttf2woff';
import ttf2woff2 from 'ttf2woff2';

const FAMILY = 'Quorvane-fonticon';
const FOLDER = `public/assets/fonts/${FAMILY}/fonts`;
const FIRST_CODE_POINT = 0xe900;
const EM = 1024;
const DESCENT = 64;
const GRID = 24;
const STROKE = 1.75;

const PathKit = await startPathKit({
  wasmBinary: await readFile('node_modules/pathkit-wasm/bin/pathkit.wasm'),
});
const LUCIDE = JSON.parse(await readFile('node_modules/lucide-static/icon-nodes.json', 'utf8'));

/**
 * Two half circles, from the leftmost point and back, as one arc cannot end where it starts.
 * circle(12, 12, 3.5) starts at 8.5 12, goes 7 to the right and 7 back.
 */
const circle = (cx, cy, r) =>
  `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const NODE_LINES = {
  // A path may open with a relative m. After joining, it would count from the end of the previous
  // shape; M0 0 makes it count from the origin.
  path: ({ d }) => `M0 0${d}`,
  circle: ({ cx, cy, r }) => circle(+cx, +cy, +r),
  line: ({ x1, y1, x2, y2 }) => `M${x1} ${y1}L${x2} ${y2}`,
  polyline: ({ points }) => `M${points}`,
  // The plus signs turn attributes that are strings into numbers: x "3" and rx "2" start at 5, not
  // at "32". With a width of 18 the upper edge is then 18 - 4 = 14 long.
  rect: ({ x = 0, y = 0, width, height, rx = 0 }) =>
    `M${+x + +rx} ${y}h${width - 2 * rx}a${rx} ${rx} 0 0 1 ${rx} ${rx}v${height - 2 * rx}a${rx} ${rx} 0 0 1 ${-rx} ${rx}` +
    `h${2 * rx - width}a${rx} ${rx} 0 0 1 ${-rx} ${-rx}v${2 * rx - height}a${rx} ${rx} 0 0 1 ${rx} ${-rx}z`,
};

/** The lines of a lucide icon on its grid of 24. */
const lucide = (name) =>
  LUCIDE[name].map(([tag, attributes]) => NODE_LINES[tag](attributes)).join('');

/** What a pen leaves that follows the lines, in units of the font; scaled lines keep the pen's width. */
function pen(lines, { width = STROKE, scale = 1, x = 0, y = 0 } = {}) {
  // One grid step is 1024 / 24, about 42.67 units, so the default pen is about 74.67 wide. The
  // matrix runs before the stroke, which is why `scale` leaves the width alone. With scale 0.55
  // and x 5.4 the grid's middle stays put: 12 * 0.55 + 5.4 = 12. The final simplify merges strokes
  // that cross, and `windingLines` relies on that.
  const unit = EM / GRID;
  return PathKit.FromSVGString(lines)
    .transform(scale * unit, 0, x * unit, 0, scale * unit, y * unit, 0, 0, 1)
    .stroke({
      width: width * unit,
      cap: PathKit.StrokeCap.ROUND,
      join: PathKit.StrokeJoin.ROUND,
    })
    .simplify();
}

/**
 * PathKit changes the first path and returns it, so it must not be one that is needed again;
 * below, it comes fresh from `pen` or `without`.
 */
const both = (one, other) => one.op(other, PathKit.PathOp.UNION);
/**
 * Clears a gap beside a line drawn on top. In the crossed-out euro the band is 2 wide and runs
 * about 1.7 beside the slash: it clears from 0.7 to 2.7 off the slash's middle, of which the slash
 * itself covers up to 0.875.
 */
const without = (one, other) => one.op(other, PathKit.PathOp.DIFFERENCE);

const SHEET = lucide('file');
const EURO = lucide('euro');
const PDF =
  'M7 18.5v-5h1.2a1.5 1.5 0 0 1 0 3H7 M11.2 13.5v5h.5a2.5 2.5 0 0 0 0-5z M16 18.5v-5h2 M16 16h1.6';
/**
 * Drawings append to this string, so what follows has to start with an absolute M.
 */
const EMPLOYEE = `${circle(10, 8, 5)}M2 21a8 8 0 0 1 10.4-7.6`;
const TOOTH =
  'M12 5.2C10.5 4 8.8 3 7 3 4.2 3 2.8 5.2 3 8c.2 2.8 1.5 4.2 2 7 .4 2.4.6 6 2.4 6 2.2 0 1.6-6 4.6-6s2.4 6 4.6 6c1.8 0 2-3.6 2.4-6 .5-2.8 1.8-4.2 2-7 .2-2.8-1.2-5-4-5-1.8 0-3.5 1-5 2.2z';
const BOTTLE =
  'M10 5.5V4a2 2 0 0 1 4 0v1.5 M8 5.5h8v3H8z M9 8.5 7.6 10.6A3.5 3.5 0 0 0 7 12.5V19a3 3 0 0 0 3 3h4a3 3 0 0 0 3-3v-6.5a3.5 3.5 0 0 0-.6-1.9L15 8.5 M13.5 13H17 M13.5 17H17';

/** Name and drawing of each glyph, in the order of the code points: a lucide icon's name, lines, or what a pen left. */
const GLYPHS = [
  ['accueil', 'house'],
  ['affluence', 'users-round'],
  ['aide', 'circle-question-mark'],
  ['alerte', 'triangle-exclamation-point'],
  ['autres', 'circle-ellipsis'],
  ['cadenas', 'lock'],
  ['calendrier', 'calendar-days'],
  ['check', 'check'],
  ['coeur', 'heart'],
  ['compte', 'circle-user-round'],
  ['courrier', 'mail-open'],
  ['document', 'file-text'],
  ['echanges', 'messages-square'],
  // "Exchanges" with a notification mark, layer by layer.
  ['uniE90D', 'M16 10a2 2 0 0 1-2 2H6.8L2 16V4a2 2 0 0 1 2-2h10'],
  ['uniE90E', 'M20 9a2 2 0 0 1 2 2v11l-4.8-3H10a2 2 0 0 1-2-2v-1'],
  ['uniE90F', 'M6 7h6'],
  ['uniE910', pen('M19.5 4.5h.01', { width: 9 })],
  ['email', 'mail'],
  ['erreur-log', 'circle-exclamation-point'],
  ['fermer', 'x'],
  ['imprimer', 'printer'],
  ['info', 'info'],
  ['loupe', 'search'],
  ['menu', 'menu'],
  ['off', 'toggle-left'],
  ['on', 'toggle-right'],
  ['pj', 'paperclip'],
  ['pouce-down', 'thumbs-down'],
  ['pouce-up', 'thumbs-up'],
  ['remboursement', 'hand-coins'],
  ['services', 'heart-handshake'],
  ['supr-doc', 'circle-x'],
  ['telephone', 'phone'],
  ['teletransmission-on', 'link'],
  ['teletransmission-off', 'link-broken'],
  ['voir', 'eye'],
  ['actualites', 'newspaper'],
  ['carte-tiers-payant', 'id-card'],
  ['contrat', 'file-pen-line'],
  ['espace-quorva', `M3 21V9a6 6 0 0 1 6-6h6a6 6 0 0 1 6 6v6a6 6 0 0 1-6 6z${circle(12, 12, 3.5)}`],
  ['livret', 'book-open-text'],
  ['localisation', 'map-pin'],
  ['download', 'download'],
  [
    'acte-non-rembours',
    both(without(pen(EURO), pen('m4.2 1.8 18 18', { width: 2 })), pen('M3 3l18 18')),
  ],
  ['analyse-medicale', 'test-tube'],
  ['appareillage-prothese', 'person-walking-cane'],
  ['anesthsie', 'syringe'],
  ['audio', 'ear'],
  ['autre-type-dacte', 'clipboard-plus'],
  ['auxiliaire-medicale', 'user-round-stethoscope'],
  ['chirurgie', 'slice'],
  ['consultation', 'stethoscope'],
  ['consultation-specialiste', 'heart-pulse'],
  ['dentaire', TOOTH],
  ['hospitalisation', 'hospital'],
  [
    'imagerie-medicale',
    both(
      pen(
        'M3 7V5a2 2 0 0 1 2-2h2 M17 3h2a2 2 0 0 1 2 2v2 M21 17v2a2 2 0 0 1-2 2h-2 M7 21H5a2 2 0 0 1-2-2v-2',
      ),
      pen(lucide('bone'), { scale: 0.55, x: 5.4, y: 5.4 }),
    ),
  ],
  ['biberon', BOTTLE],
  ['optique', 'glasses'],
  ['ostheo', 'bone'],
  ['pharma', 'pill'],
  ['prevention-m-douce', 'leaf'],
  ['soins_etranger', 'globe'],
  ['transport-medicalise', 'ambulance'],
  // Lower spending: four bars and a falling arrow.
  ['uniE93F', 'M4 12v9'],
  ['uniE940', 'M9 14v7'],
  ['uniE941', 'M14 16v5'],
  ['uniE942', 'M19 18v3'],
  ['uniE943', 'm4 4 6 5 3-2 7 6 M20 8v5h-5'],
  // Advice: a bulb and its rays.
  ['uniE944', 'M15 17c.2-1 .7-1.7 1.5-2.5a5.5 5.5 0 1 0-9 0c.8.8 1.3 1.5 1.5 2.5z M10 21h4'],
  ['uniE945', 'M2 4l2 1 M2 11h2'],
  ['uniE946', 'M22 4l-2 1 M22 11h-2'],
  // Quality of care: a heart with a cross above an open hand.
  ['uniE947', 'M15 11.5 11.5 8A2.6 2.6 0 0 1 15 4.2 2.6 2.6 0 0 1 18.5 8z'],
  ['uniE948', 'M15 6v3 M13.5 7.5h3'],
  ['uniE949', 'M11 14h2a2 2 0 0 0 0-4h-3c-.6 0-1.1.2-1.4.6L3 16'],
  ['uniE94A', 'm2 15 6 6'],
  ['uniE94B', 'm7 20 1.6-1.4c.3-.4.8-.6 1.4-.6h4c1.1 0 2.1-.4 2.8-1.2'],
  ['uniE94C', 'm16.8 16.8 4.6-4.4a1 1 0 0 0-2.75-2.910L15 13'],
  ['Mon-assisteur', 'headset'],
  ['Depart-et-expatriation-', 'plane-takeoff'],
  ['Soutien-psychologique', 'message-circle-heart'],
  ['Frais-medicaux', 'receipt-euro'],
  ['Evacuation-et-rapatriement', 'helicopter'],
  ['Hospitalisation-', 'bed'],
  ['deconnexion', 'power'],
  ['filtres', 'sliders-horizontal'],
  // A document to delete, layer by layer.
  ['uniE955', 'M18 22H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8l6 6v4'],
  ['uniE956', 'M14 2v6h6'],
  ['uniE957', 'M8 9h2'],
  ['uniE958', 'M8 13h6'],
  ['uniE959', 'M8 17h4'],
  ['uniE95A', 'm16 15 6 6 M22 15l-6 6'],
  [
    'pj_doc',
    both(pen(SHEET), pen(lucide('paperclip'), { width: 1.1, scale: 0.48, x: 6.2, y: 9.2 })),
  ],
  ['acrobat_doc', both(pen(SHEET), pen(PDF, { width: 1.3 }))],
  ['acrobat_doc_euro', both(pen(SHEET), pen(EURO, { width: 1.5, scale: 0.46, x: 6.3, y: 9.3 }))],
  ['xls_doc', 'file-spreadsheet'],
  ['valise_label', 'briefcase-business'],
  ['rouage_parametre', 'settings'],
  ['salarie_check', 'user-round-check'],
  ['salarie_switch', `${EMPLOYEE}M14.5 16.5H22l-2.2-2.2 M22 20h-7.5l2.2 2.2`],
  ['salarie_plus', 'user-round-plus'],
  ['salarie_oeil', `${EMPLOYEE}M13.5 18.5c2.4-4 6.6-4 9 0-2.4 4-6.6 4-9 0z M18 18.4v.2`],
  ['salarie_supr', 'user-round-x'],
  ['salarie_crayon', 'user-round-pen'],
  ['salarie_list', `${EMPLOYEE}M15 14.5h7 M15 18h7 M15 21.5h7`],
  ['appareil_photo', 'camera'],
  ['reseau', 'waypoints'],
  ['dossier_zip', 'folder-archive'],
  [
    'pj_moins',
    both(
      without(pen(lucide('paperclip'), { scale: 0.88 }), pen('M15.5 20H22', { width: 5 })),
      pen('M15.5 20H22'),
    ),
  ],
  ['faceid', 'scan-face'],
  ['touchid', 'fingerprint-pattern'],
  ['cacher', 'eye-off'],
];

function outline(drawing) {
  // Already an outline from `pen` or `both`; a second stroke would trace its edge.
  if (typeof drawing !== 'string') return drawing;
  return pen(drawing in LUCIDE ? lucide(drawing) : drawing);
}

/**
 * Closed lines as a font wants them: each runs against the one around it, which makes it a hole or an island.
 * PathKit leaves lines that never cross, in any direction.
 */
function windingLines(outlined) {
  // Each line is a list of steps. The first holds only the starting point as `end`; the others
  // hold where they end and, for a curve, its handle.
  const lines = [];
  for (const [verb, ...numbers] of outlined.toCmds()) {
    // Closing adds no step, since `written` ends each line with Z. A segment starts where the last
    // step of its line ended.
    if (verb === PathKit.MOVE_VERB) lines.push([{ end: numbers }]);
    else if (verb !== PathKit.CLOSE_VERB)
      lines.at(-1).push(...segments(verb, lines.at(-1).at(-1).end, numbers));
  }
  return lines
    .map((line) => {
      // One point is enough to tell whether a line lies inside another, because the lines never
      // cross.
      const around = lines.filter(
        (other) => other !== line && contains(corners(other), line[0].end),
      );
      // A ring's outer edge has nothing around it, its inner edge has one line and is a hole; a
      // dot within has two and is filled again.
      const isHole = around.length % 2 === 1;
      // Outer lines and islands leave with a positive area, holes with a negative one; a line with
      // the other sign is turned round.
      return written(area(corners(line)) > 0 === isHole ? reversed(line) : line);
    })
    .join('');
}

/** Lines and quadratic curves; an arc becomes two curves. */
function segments(verb, start, [x1, y1, x2, y2, weight]) {
  if (verb === PathKit.LINE_VERB) return [{ end: [x1, y1] }];
  if (verb === PathKit.QUAD_VERB) return [{ handle: [x1, y1], end: [x2, y2] }];
  if (verb !== PathKit.CONIC_VERB) throw new Error(`No glyph holds the verb ${verb}`);
  // Splits the arc at its middle. For a quarter circle from (1, 0) over (1, 1) to (0, 1) the
  // weight is about 0.707: the handles become (1, 0.414) and (0.414, 1), and the point halfway
  // between them, (0.707, 0.707), lies on the circle.
  const towards = ([x, y]) => [(x + weight * x1) / (1 + weight), (y + weight * y1) / (1 + weight)];
  const [first, second] = [towards(start), towards([x2, y2])];
  return [
    { handle: first, end: [(first[0] + second[0]) / 2, (first[1] + second[1]) / 2] },
    { handle: second, end: [x2, y2] },
  ];
}

const corners = (line) => line.map(({ end }) => end);

/**
 * Twice the signed area of the polygon through the end points; the caller needs only the sign. The
 * corners (0, 0), (1, 0), (1, 1), (0, 1) give 2, the reverse order -2.
 */
const area = (corners) =>
  corners.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = corners[(index + 1) % corners.length];
    return sum + x * nextY - nextX * y;
  }, 0);

/**
 * Counts the edges that a ray from the point to the right crosses; an odd number means inside. In
 * a square from 0 to 4 the point (1, 2) meets only the edge at x = 4.
 */
const contains = (corners, [x, y]) =>
  corners.filter(([x1, y1], index) => {
    const [x2, y2] = corners[(index + 1) % corners.length];
    // An end exactly at the ray's height counts as not above it, so a corner passed there counts
    // once. Level edges drop out before the division, where y2 - y1 would be 0.
    return y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1);
  }).length %
    2 ===
  1;

/**
 * A handle stays with its curve while the ends change places: A over h to B over k to C becomes C
 * over k to B over h to A.
 */
const reversed = (line) => [
  { end: line.at(-1).end },
  ...line
    .slice(1)
    .map(({ handle }, index) => ({ handle, end: line[index].end }))
    .reverse(),
];

const written = ([start, ...line]) =>
  `M${start.end}${line.map(({ handle, end }) => (handle ? `Q${handle} ${end}` : `L${end}`)).join('')}Z`;

function svgFont(icons) {
  return new Promise((resolve, reject) => {
    let font = '';
    const stream = new SVGIcons2SVGFontStream({
      fontName: FAMILY,
      fontHeight: EM,
      descent: DESCENT,
      normalize: true,
      round: 1,
      log: () => {},
    });
    stream
      .on('data', (part) => (font += part))
      .on('end', () => resolve(font))
      .on('error', reject);
    for (const { name, codePoint, svg } of icons) {
      const glyph = Readable.from([svg]);
      glyph.metadata = { name, unicode: [String.fromCodePoint(codePoint)] };
      stream.write(glyph);
    }
    stream.end();
  });
}

/**
 * The position decides the code point: "check" is at index 7 and gets e907. A new glyph belongs at
 * the end of the list, or those after it move and names such as uniE90D, index 13, no longer fit.
 */
const icons = GLYPHS.map(([name, drawing], index) => ({
  name,
  codePoint: FIRST_CODE_POINT + index,
  svg: `<svg viewBox="0 0 ${EM} ${EM}"><path d="${windingLines(outline(drawing))}"/></svg>`,
}));

const svg = await svgFont(icons);
/**
 * The fixed timestamp lets the same drawings give the same bytes. The eot, woff and woff2 files
 * are made from this font, so they hold the same glyphs.
 */
const ttf = Buffer.from(svg2ttf(svg, { ts: 0, version: '1.1' }).buffer);
await mkdir(FOLDER, { recursive: true });
await writeFile(`${FOLDER}/${FAMILY}.svg`, svg);
await writeFile(`${FOLDER}/${FAMILY}.ttf`, ttf);
await writeFile(`${FOLDER}/${FAMILY}.eot`, ttf2eot(ttf));
await writeFile(`${FOLDER}/${FAMILY}.woff`, ttf2woff(ttf));
await writeFile(`${FOLDER}/${FAMILY}.woff2`, ttf2woff2(ttf));

const classes = icons.map(({ name, codePoint }) => {
  // For "check" this writes '\e907', the CSS escape for the character; the doubled backslash
  // yields a single one.
  return `.im-${name} {\n  --glyph: '\\${codePoint.toString(16)}';\n}\n`;
});
await writeFile(
  'src/styles/_icon-glyphs.scss',
  `// Written by scripts/make-icon-font.mjs.\n${classes.join('\n')}`,
);
