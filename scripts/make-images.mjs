// Draws the brands' logos, icons, pictures and leaflets. Run it after a change and commit what it writes:
//
//   npm install --no-save @fontsource/montserrat lucide-static opentype.js sharp
//   node scripts/make-images.mjs [part of a file's name]
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import opentype from 'opentype.js';
import sharp from 'sharp';
import { findChromium } from './chromium.mjs';

/**
 * This path is relative, like those under src and node_modules further down, so the script has to
 * start in the project's root folder.
 */
const IMAGES = 'public/assets/images';
/**
 * Each code is also a key in REFUNDS, SERVICES_PLUS, STORES and the labels of firstLetter. A
 * language added here needs an entry in all four: without one, REFUNDS and firstLetter throw,
 * while the other two print "undefined" in the picture.
 */
const LANGUAGES = ['fr', 'en'];
const wanted = process.argv[2] ?? '';

/**
 * Takes the colours from the brand's own stylesheet, so that a colour changed there reaches the
 * pictures on the next run.
 */
async function brand(key, name, mark) {
  const tokens = await readFile(`src/styles/${key}.scss`, 'utf8');
  // The hyphen or dollar in front and the colon behind bound the token, so that "brand" does not
  // pick up "brand-bright". The first match in the stylesheet counts, and it must be a hex colour
  // after one space. A token that is not found makes exec return null, and the run stops before a
  // file is written.
  const color = (token) => new RegExp(`[-$]${token}: (#\\w+)`).exec(tokens)[1];
  return {
    key,
    name,
    mark,
    ink: color('ink'),
    soft: color('ink-soft'),
    line: color('line'),
    ground: color('ground'),
    main: color('brand'),
    bright: color('brand-bright'),
    tint: color('brand-tint'),
    accent: color('accent'),
  };
}

/**
 * A mark fills a box of 30 by 30, on which logo and appIcon base their measures. The hole is not
 * cut out of the shape but painted white over it, so it stays white on a transparent ground.
 */
const nelvora = await brand('nelvora', 'Quorvane', {
  shape: 'M0 30V8a8 8 0 0 1 8-8h14a8 8 0 0 1 8 8v14a8 8 0 0 1-8 8z',
  hole: '<circle cx="15" cy="15" r="6"/>',
});
const sandrel = await brand('sandrel', 'Sandrel', {
  shape: 'M0 0h17a13 13 0 0 1 13 13v17H13A13 13 0 0 1 0 17z',
  hole: '<path d="M9 9h6a6 6 0 0 1 6 6v6h-6a6 6 0 0 1-6-6z"/>',
});
const brands = [nelvora, sandrel];

// --- Logos -----------------------------------------------------------------------------------

const mark = ({ key, main, bright, mark: { shape, hole } }) => `
  <linearGradient id="${key}" x2="1" y2="1"><stop stop-color="${bright}"/><stop offset=".8" stop-color="${main}"/></linearGradient>
  <path fill="url(#${key})" d="${shape}"/><g fill="#fff">${hole}</g>`;

const svg = (width, height, viewBox, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`;

/**
 * The Uint8Array copies the file into a buffer of exactly its length, because a Node Buffer can be
 * a view into a larger one and its own buffer would then hold other bytes. The woff file is read
 * here because opentype.js does not unpack woff2 by itself.
 */
const wordFont = opentype.parse(
  new Uint8Array(
    await readFile('node_modules/@fontsource/montserrat/files/montserrat-latin-700-normal.woff'),
  ).buffer,
);

/** The mark and the name, whose letters are drawn so that they need no font. */
function logo(of, height = 30) {
  // The name starts at x = 40, which leaves 10 units after the mark's 30, and stands on a baseline
  // at 22.
  const word = wordFont.getPath(of.name, 40, 22, 20);
  // The width follows the drawn letters, with one unit to spare so that the last edge is not cut.
  // If they end at 131.4, the width is 133, and a logo of height 36 becomes 133 * 36 / 30, rounded
  // to 160. The viewBox keeps its 30 units of height, so scaling leaves the coordinates alone.
  const width = Math.ceil(word.getBoundingBox().x2) + 1;
  return svg(
    Math.round((width * height) / 30),
    height,
    `0 0 ${width} 30`,
    `${mark(of)}<path fill="${of.main}" d="${word.toPathData(2)}"/>`,
  );
}

// --- Pieces of pictures ----------------------------------------------------------------------

const TOOTH =
  'M12 5.2C10.5 4 8.8 3 7 3 4.2 3 2.8 5.2 3 8c.2 2.8 1.5 4.2 2 7 .4 2.4.6 6 2.4 6 2.2 0 1.6-6 4.6-6s2.4 6 4.6 6c1.8 0 2-3.6 2.4-6 .5-2.8 1.8-4.2 2-7 .2-2.8-1.2-5-4-5-1.8 0-3.5 1-5 2.2z';

/** A lucide icon by its name, or the lines of one that it lacks. */
async function icon(name, color, size, strokeWidth = 1.75) {
  // Path data begins with "M" and a digit, as TOOTH does, which no lucide name does. For a name,
  // the replacement removes everything up to the end of the opening svg tag, and the closing tag,
  // so that just the inner shapes remain. A name without a file rejects and ends the run.
  const lines = /^M\d/.test(name)
    ? `<path d="${name}"/>`
    : (await readFile(`node_modules/lucide-static/icons/${name}.svg`, 'utf8')).replace(
        /[\s\S]*?<svg[^>]*>|<\/svg>/g,
        '',
      );
  return `<svg width="${size}" height="${size}" viewBox="0 0 24 24" fill="none" stroke="${color}"
    stroke-width="${strokeWidth}" stroke-linecap="round" stroke-linejoin="round">${lines}</svg>`;
}

/** A telephone with something on its screen. */
const telephone = (of, screen, width = 250) => `
  <div style="width:${width}px;height:${width * 2}px;box-sizing:border-box;padding:9px;border-radius:38px;background:${of.ink}">
    <div style="height:100%;overflow:hidden;border-radius:30px;background:${of.ground};display:flex;flex-direction:column">${screen}</div>
  </div>`;

/**
 * The acts are matched by position with the amounts and pictograms in refundScreen, so their order
 * and number must be the same in each language and there.
 */
const REFUNDS = {
  fr: {
    title: 'Remboursements',
    month: 'Décembre 2026',
    acts: ['Consultation', 'Pharmacie', 'Optique'],
  },
  en: { title: 'Refunds', month: 'December 2026', acts: ['Consultation', 'Pharmacy', 'Optical'] },
};

/**
 * Builds what telephone puts on its screen. The icons are read first, since the template strings
 * below need finished markup and not promises.
 */
async function refundScreen(of, language) {
  const { title, month, acts } = REFUNDS[language];
  const amounts = ['18,50 €', '6,20 €', '214,00 €'];
  const pictograms = await Promise.all(
    ['stethoscope', 'pill', 'glasses'].map((name) => icon(name, of.main, 17)),
  );
  // Index 0 is falsy, so the first tab takes the brand's main colour and looks open, while the
  // others stay soft.
  const tabs = await Promise.all(
    ['hand-coins', 'messages-square', 'heart-handshake', 'circle-user-round'].map((name, index) =>
      icon(name, index ? of.soft : of.main, 20),
    ),
  );
  const rows = acts.map(
    (act, index) => `
      <div style="display:flex;align-items:center;gap:8px;padding:11px 12px;border-top:1px solid ${of.line}">
        <span style="display:grid;place-items:center;width:30px;height:30px;border-radius:50%;background:${of.tint}">${pictograms[index]}</span>
        <span style="flex:1;font-weight:500">${act}</span><b>${amounts[index]}</b>
      </div>`,
  );
  // These are three siblings without a wrapper, because telephone lays its screen out as a column.
  // The middle one has flex:1 and takes the height left over, which keeps the tabs at the foot.
  return `
    <div style="padding:34px 0 16px;background:${of.main};color:#fff;font-weight:700;font-size:15px;text-align:center">${title}</div>
    <div style="flex:1;padding:14px 12px;font-size:12px">
      <div style="border:1px solid ${of.line};border-radius:12px;background:#fff">
        <div style="padding:12px;color:${of.main};font-weight:700;font-size:13px">${month}</div>${rows.join('')}
      </div>
    </div>
    <div style="display:flex;justify-content:space-around;padding:12px 8px 18px;border-top:1px solid ${of.line};background:#fff">${tabs.join('')}</div>`;
}

/** A pictogram on a telephone, before a soft round shape. */
async function pictured(of, name) {
  // A telephone 150 wide is 300 high, but its frame shows 256 of that. The mask starts to fade at
  // 82 %, about 210 pixels down, so the telephone dissolves instead of ending in a hard cut.
  return `
    <div style="position:relative;width:340px;height:300px;overflow:hidden">
      <div style="position:absolute;inset:10px 30px;border-radius:50%;background:${of.tint}"></div>
      <div style="position:absolute;left:95px;top:34px;height:256px;overflow:hidden;mask-image:linear-gradient(#000 82%,transparent)">${telephone(
        of,
        `<div style="flex:1;display:grid;justify-items:center;align-content:start;gap:22px;padding-top:44px">
          <span style="display:grid;place-items:center;width:88px;height:88px;border-radius:50%;background:${of.main}">${await icon(name, '#fff', 46)}</span>
          <span style="width:90px;height:10px;border-radius:5px;background:${of.line}"></span>
          <span style="width:64px;height:10px;margin-top:-10px;border-radius:5px;background:${of.line}"></span>
        </div>`,
        150,
      )}</div>
    </div>`;
}

/** The letter that a new member receives, with what to type marked. */
function firstLetter(of, language) {
  const [user, password] = { fr: ['Identifiant', 'Mot de passe'], en: ['Username', 'Password'] }[
    language
  ];
  // Grey bars stand in for the text of the letter, so that the eye goes to the two lines with
  // values.
  const grey = (width) =>
    `<span style="display:block;width:${width}px;height:7px;margin-bottom:9px;border-radius:4px;background:${of.line}"></span>`;
  const line = (label, value) => `
    <div style="display:flex;justify-content:space-between;align-items:center;padding:9px 0">
      <span style="color:${of.soft}">${label}</span><b style="padding:4px 10px;border-radius:6px;background:${of.ground};color:${of.ink}">${value}</b>
    </div>`;
  // There is no padding at the bottom and the sheet has round corners at its top only, so the
  // letter seems to run on below the picture.
  return `
    <div style="width:360px;padding:16px 20px 0;box-sizing:border-box;border-radius:14px;background:${of.ground}">
      <div style="padding:20px 24px 12px;border-radius:10px 10px 0 0;background:#fff;font-size:14px">
        ${grey(90)}<div style="height:12px"></div>${grey(250)}${grey(190)}
        ${line(user, '123 456 789')}${line(password, 'aB3dE5fG')}
      </div>
    </div>`;
}

/** The certificate of the health insurance, with the line marked that a form asks for. */
function certificate(of, marked) {
  const lines = {
    Régime: 'Général',
    'Organisme de rattachement': '01 751 0000',
    'Modulation du ticket modérateur': 'Oui',
  };
  // The label must equal the marked text to the letter, accents included. Another spelling raises
  // no error; the certificate just comes out with no line marked.
  const rows = Object.entries(lines).map(
    ([label, value]) => `
      <div style="display:flex;justify-content:space-between;padding:8px 10px;border-radius:8px;${label === marked ? `background:${of.tint};outline:2px solid ${of.main}` : ''}">
        <span style="color:${of.soft}">${label}</span><b style="color:${of.ink}">${value}</b>
      </div>`,
  );
  return `
    <div style="width:360px;padding:16px 20px;box-sizing:border-box;background:${of.ground}">
      <div style="padding:18px 14px;border-radius:10px;background:#fff;font-size:13px">
        <b style="display:block;margin:0 10px 10px;color:${of.main};font-size:15px">Attestation de droits</b>
        ${rows.join('')}
      </div>
    </div>`;
}

const SERVICES_PLUS = {
  fr: 'Des services pour votre entreprise et vos salariés',
  en: 'Services for your company and your employees',
};

/** Leads HR managers to the services. */
const servicesPlus = (of, language) => `
  <div style="position:relative;overflow:hidden;width:720px;height:320px;box-sizing:border-box;padding:64px 44px;background:${of.main};color:#fff">
    <span style="position:absolute;top:-90px;right:-55px;width:340px;height:340px;border-radius:50%;background:#ffffff24"></span>
    <span style="position:absolute;top:190px;right:120px;width:260px;height:260px;border-radius:50%;background:#ffffff24"></span>
    <b style="font-size:52px">Services +</b>
    <div style="width:440px;margin-top:12px;font-size:27px;font-weight:500;line-height:1.4">${SERVICES_PLUS[language]}</div>
  </div>`;

/**
 * The language codes stand beside the icon and the name because badge reads the small line of text
 * as store[language].
 */
const STORES = {
  apple: { icon: 'apple', name: 'App Store', fr: 'Disponible sur', en: 'Download on the' },
  google: { icon: 'play', name: 'Google Play', fr: 'Disponible sur', en: 'Get it on' },
};

async function badge(store, language) {
  return `
    <div style="display:inline-flex;align-items:center;gap:9px;width:148px;height:44px;padding:0 12px;box-sizing:border-box;border-radius:9px;background:#14181a;color:#fff;line-height:1.15">
      ${await icon(store.icon, '#fff', 24)}
      <span style="font-size:9px;font-weight:500;white-space:nowrap">${store[language]}<br><b style="font-size:15px">${store.name}</b></span>
    </div>`;
}

// --- Backgrounds of the login page -----------------------------------------------------------

const HEART =
  'M0 163C-60 125-89 78-89 40c0-32 22-55 47-55C-22-15-8-4 0 8 8-4 22-15 42-15c25 0 47 23 47 55 0 38-29 85-89 123z';
/**
 * Signs are centred on x = 0 and roughly on y = 65. On 690 by 800, background puts their origin at
 * 345, 270 and doubles the scale, so y = 65 lands at 270 + 130 = 400, half the height. A sign
 * drawn around another centre would sit off the middle.
 */
const UMBRELLA =
  'M-100 60a100 100 0 0 1 200 0c-10-14-40-14-50 0-10-14-40-14-50 0-10-14-40-14-50 0-10-14-40-14-50 0z';
const HOUSE = 'M-84 44 0-26l84 70v92a18 18 0 0 1-18 18H-66a18 18 0 0 1-18-18z';

/** A soft sky with two discs, and a white sign in its middle crossed by one line of colour. */
const background = (of, sign, line, width = 690, height = 800) =>
  svg(
    width,
    height,
    `0 0 ${width} ${height}`,
    `<linearGradient id="sky" x2=".7" y2="1"><stop stop-color="${of.tint}"/><stop offset="1" stop-color="color-mix(in srgb, ${of.bright} 60%, white)"/></linearGradient>
     <path fill="url(#sky)" d="M0 0h${width}v${height}H0z"/>
     <circle cx="${width * 0.72}" cy="${height * 0.3}" r="218" fill="#fff" opacity=".35"/>
     <circle cx="${width * 0.2}" cy="${height * 0.92}" r="290" fill="${of.main}" opacity=".22"/>
     <g transform="translate(${width / 2} ${height / 2 - 130}) scale(2)">
       <path fill="#fff" opacity=".95" d="${sign}"/>
       <path fill="none" stroke="${of.accent}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round" d="${line}"/>
     </g>`,
  );

/** Streets and a park, with a place marked on them. */
const map = async (of, width = 480, height = 320) =>
  svg(
    width,
    height,
    `0 0 ${width} ${height}`,
    `<path fill="${of.tint}" d="M0 0h${width}v${height}H0z"/>
     <path fill="${of.bright}" opacity=".35" d="M300 190h110l30 130H290z"/>
     <g fill="none" stroke="#fff" stroke-linecap="round">
       <path stroke-width="20" d="M-10 250 190 170 500 90M150-10l60 340"/>
       <path stroke-width="10" d="M-10 90 170 70M320-10l50 140-70 200M-10 170l180 10M200 250l120-40 180 40"/>
     </g>
     <circle cx="202" cy="166" r="64" fill="${of.main}" opacity=".14"/>
     <g transform="translate(160 82)"><circle cx="42" cy="36" r="22" fill="#fff"/>${await icon('map-pin', of.main, 84)}</g>`,
  );
/** A landscape under a round sky, with a pictogram in its sun. */
const scene = async (of, pictogram, width = 960, height = 540) => `
  <div style="position:relative;width:${width}px;height:${height}px">
    ${svg(
      width,
      height,
      '0 0 960 540',
      `<path fill="${of.tint}" d="M0 0h960v540H0z"/>
       <circle cx="720" cy="170" r="300" fill="#fff" opacity=".4"/>
       <path fill="${of.bright}" opacity=".4" d="M0 390c180-110 320-80 500-20s310 40 460-60v230H0z"/>
       <path fill="${of.bright}" opacity=".75" d="M0 450c230-70 420 30 600 10s250-50 360-50v130H0z"/>
       <path fill="${of.main}" d="M0 510c260-50 480 0 960-30v60H0z"/>`,
    ).replace('<svg', '<svg preserveAspectRatio="xMidYMid slice"')}
    <span style="position:absolute;left:50%;top:42%;translate:-50% -50%;display:grid;place-items:center;width:${height * 0.46}px;height:${height * 0.46}px;border-radius:50%;background:#fff">
      ${await icon(pictogram, of.main, height * 0.24, 1.4)}
    </span>
  </div>`;

/** A partner's name in plain letters, where its own logo would stand. */
function plainLogo(name) {
  // No mark stands before the name, so it starts at x = 0, with its baseline at 30 of the 40 units
  // of height.
  const word = wordFont.getPath(name, 0, 30, 32);
  // The font's library writes "NaN" for what lies within a millionth of a whole number.
  for (const command of word.commands) {
    // The field "type" holds the letter of the path command, and rounding it would give NaN; the
    // other fields are coordinates.
    for (const key of Object.keys(command).filter((field) => field !== 'type')) {
      // Changes the path in place, so this has to come before the bounding box and the path data
      // are taken. For example, 2.9999999 becomes 3 and 12.3456 becomes 12.35.
      command[key] = Math.round(command[key] * 100) / 100;
    }
  }
  const width = Math.ceil(word.getBoundingBox().x2) + 1;
  // The ink is Nelvora's for each partner, as these names have no version per brand.
  const lines = `<path fill="${nelvora.ink}" d="${word.toPathData(2)}"/>`;
  return svg(width, 40, `0 0 ${width} 40`, lines);
}

/**
 * Runs from -66 to 66 and begins and ends at height 68, so it lies evenly across HEART, which
 * reaches from -89 to 89.
 */
const PULSE = 'M-66 68h36L-18 34 4 101l16-44 9 11h37';

// --- What is written -------------------------------------------------------------------------

const pictures = [
  [`${IMAGES}/header/logo.png`, logo(nelvora, 36)],
  [`${IMAGES}/header/sandrel-logo.png`, logo(sandrel, 36)],
  [`${IMAGES}/header/logo_login_sandrel.png`, logo(sandrel, 28)],
  ['public/assets/logo/logo_quorvane.png', logo(nelvora, 48)],

  [`${IMAGES}/login/login_bg_2.jpg`, background(nelvora, HEART, PULSE)],
  [`${IMAGES}/login/login_bg_drh.jpg`, background(nelvora, HOUSE, 'm-34 70 24 24 46-50')],
  [
    `${IMAGES}/login/login_bg_sandrel.jpg`,
    background(sandrel, UMBRELLA, 'M0 52v82a17 17 0 0 0 34 0'),
  ],
  [
    `${IMAGES}/login/login_bg_sandrel.mobile.jpg`,
    background(sandrel, 'M0 0', 'M0 0', 390, 844).replace(/<g[\s\S]*<\/g>/, ''),
  ],

  [`${IMAGES}/footer/ico_lock.png`, await icon('lock', nelvora.soft, 20)],
  ['public/assets/icons/mfa.png', await icon('smartphone', nelvora.soft, 44, 1.5)],
  ['public/assets/icons/back_w@3x.png', await icon('chevron-left', '#fff', 36)],
  [
    `${IMAGES}/salesforce/avatar-chat.png`,
    `<div style="padding:14px;border-radius:50%;background:${nelvora.main}">${await icon('headset', '#fff', 36)}</div>`,
  ],
  // Browsers, without the marks of their makers.
  [`${IMAGES}/ico/icons8-firefox.png`, await icon('compass', nelvora.soft, 48)],
  [`${IMAGES}/ico/icons8-chrome.png`, await icon('globe', nelvora.soft, 48)],
  [`${IMAGES}/dashboard/find-bg.jpg`, await map(nelvora)],
  [`${IMAGES}/maintenance.png`, await pictured(nelvora, 'wrench')],
  [`${IMAGES}/maintenance_sandrel.png`, await pictured(sandrel, 'wrench')],
];

/**
 * The keys become the beginnings of file names and the values are lucide names, so renaming a key
 * renames the pictures of both brands.
 */
const ONBOARDING = {
  login: 'heart-pulse',
  remb: 'hand-coins',
  facture: 'camera',
  hospi: 'hospital',
  ctp: 'id-card',
  mdp_oublie: 'mail-check',
  faceid: 'scan-face',
  touchid: 'fingerprint-pattern',
};
// The first "of" is the variable holding the brand, and the second is the loop's keyword.
for (const of of brands) {
  for (const [name, pictogram] of Object.entries(ONBOARDING)) {
    // The file takes the brand's displayed name and not its key: Nelvora's login picture is
    // login_quorvane.png. Favicons and application icons go by the key instead.
    pictures.push([
      `${IMAGES}/onboarding/${name}_${of.name.toLowerCase()}.png`,
      await pictured(of, pictogram),
    ]);
  }
}

/**
 * The keys are paths below IMAGES without their extension. Several files may share a pictogram, as
 * the two with "moon-star" do.
 */
const SCENES = {
  'service/teleconsultation-medicale': 'video',
  'dashboard/medelune': 'moon-star',
  'dashboard/audika': 'ear',
  'offre-et-actu/actu': 'newspaper',
  'offre-et-actu/offre': 'gift',
  'animaux/animaux_1': 'paw-print',
  'animaux/animaux': 'dog',
  'animaux/visuel_1': 'cat',
  'medelune/visuel_header': 'moon-star',
  'audika/visuel_header_audika': 'ear',
  'emprunteur/emprunteur': 'house',
};
for (const [name, pictogram] of Object.entries(SCENES)) {
  // 640 by 360 has the same proportions as the landscape's viewBox of 960 by 540, so "slice" crops
  // nothing here. At other proportions it would fill the frame and cut the edges.
  pictures.push([`${IMAGES}/${name}.jpg`, await scene(nelvora, pictogram, 640, 360)]);
}

/**
 * The names are drawn from the latin file of the font, which covers French accents. A letter
 * outside that file would come out as the font's sign for a missing glyph.
 */
const PARTNERS = {
  'axa-unip/axa': 'AXA',
  'axa-unip/unip': 'UNIPREVOYANCE',
  'axa-unip/hospiway': 'Hospiway',
  'axa-unip/teleconsultation': 'Téléconsultation',
  'axa-unip/angelplus': 'Angel +',
  'dashboard/doctolib2': 'Doctolib',
};
for (const [name, text] of Object.entries(PARTNERS)) {
  pictures.push([`${IMAGES}/${name}.png`, plainLogo(text)]);
}

/**
 * The leading zero keeps these keys plain strings, so it survives into the file name, as in
 * organisationNumber02.jpg. The values must repeat labels of certificate exactly.
 */
const CERTIFICATES = { '02': 'Organisme de rattachement', '03': 'Modulation du ticket modérateur' };
for (const [number, marked] of Object.entries(CERTIFICATES)) {
  const file = `public/assets/icons/membership/organisationNumber${number}.jpg`;
  pictures.push([file, certificate(nelvora, marked)]);
}

for (const language of LANGUAGES) {
  for (const of of brands) {
    // Nelvora's files carry no suffix, so first-connection-fr.png is Nelvora's and
    // first-connection-fr_sandrel.png is Sandrel's.
    const suffix = of === sandrel ? '_sandrel' : '';
    pictures.push(
      [
        `${IMAGES}/login/boost_appli_meq_salarie_${language}${suffix}.png`,
        telephone(of, await refundScreen(of, language)),
      ],
      [`${IMAGES}/first-connection-${language}${suffix}.png`, firstLetter(of, language)],
    );
  }
  for (const [of, name] of [
    [sandrel, 'services_plus_sandrel'],
    [nelvora, 'visuel_services_plus_espace_rh_qb'],
  ]) {
    // Here French is the name without a suffix and English adds "_en", unlike the files around it,
    // which name both languages.
    const file = `${IMAGES}/dashboard/${name}${language === 'en' ? '_en' : ''}.jpg`;
    pictures.push([file, servicesPlus(of, language)]);
  }
  // Badges do not depend on the brand, so they stand outside the loop over brands. The login page
  // and the footer get the same two drawings under different names.
  pictures.push(
    [`${IMAGES}/login/btn_appstore_${language}.png`, await badge(STORES.apple, language)],
    [`${IMAGES}/login/btn_googleplay_${language}.png`, await badge(STORES.google, language)],
    [`${IMAGES}/footer/logo-app-store-${language}.png`, await badge(STORES.apple, language)],
    [`${IMAGES}/footer/logo-play-store-${language}.png`, await badge(STORES.google, language)],
  );
}

/**
 * The browser starts after the list of pictures is complete, so a wrong icon name in that list
 * fails before Chromium opens.
 */
const browser = await chromium.launch({
  executablePath: findChromium(),
});
/**
 * One page serves all drawings and leaflets, and each setContent replaces the last. Calls to draw
 * therefore have to be awaited one by one; in parallel they would photograph each other's content.
 * The scale of 2 turns a background of 690 by 800 into 1380 by 1600 pixels.
 */
const page = await browser.newPage({ deviceScaleFactor: 2 });
/**
 * The fonts are embedded as data, because a page filled by setContent has no folder from which to
 * load them. Text of normal weight, 400, takes the 500 face, and bold takes 700.
 */
const faces = await Promise.all(
  [500, 700].map(async (weight) => {
    const file = `node_modules/@fontsource/montserrat/files/montserrat-latin-${weight}-normal.woff2`;
    const data = await readFile(file, 'base64');
    return `@font-face{font-family:Montserrat;font-weight:${weight};src:url(data:font/woff2;base64,${data})}`;
  }),
);

/** Draws on a transparent ground, at twice the size. */
async function draw(content) {
  // The inline block shrinks to its content, which sets the edges of the screenshot. An svg left
  // inline would add a gap for the line of text below it, hence display:block.
  await page.setContent(
    `<style>${faces.join('')} body{margin:0;font-family:Montserrat} #picture{display:inline-block} svg{display:block}</style>
     <div id="picture">${content}</div>`,
  );
  // Without this wait the screenshot could be taken before the embedded font is ready, and show a
  // fallback font.
  await page.evaluate(() => document.fonts.ready);
  return page.locator('#picture').screenshot({ omitBackground: true });
}

async function write(file, data) {
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, data);
  console.log(file, data.length);
}

/**
 * Compares with the whole path, folders included, so "favicon" selects the PNG files in the
 * favicons folder as well as the two .ico files.
 */
const isWanted = (file) => file.includes(wanted);

// The filter spares the drawing and encoding, but the markup of all pictures has been built by
// now, even for files that are left out.
for (const [file, content] of pictures.filter(([file]) => isWanted(file))) {
  const picture = sharp(await draw(content));
  // The extension alone decides the format. JPEG has no transparency, so the picture is laid on
  // white first; otherwise transparent parts would turn black. A PNG keeps its transparency and is
  // reduced to a palette of at most 256 colours.
  await write(
    file,
    await (
      file.endsWith('.jpg')
        ? picture.flatten({ background: '#fff' }).jpeg({ quality: 76, mozjpeg: true })
        : picture.png({ palette: true, quality: 90, effort: 10 })
    ).toBuffer(),
  );
}

/** The mark alone; an application's icon has a ground, since phones cut its corners themselves. */
async function appIcon(of, size, withGround) {
  // The ground adds 6 units on each side of the mark, 42 in all. In an icon of 180 pixels the mark
  // is thus about 129 wide, with a margin of about 26 that leaves room for the rounded corners.
  const content = withGround ? `<path fill="#fff" d="M-6-6h42v42H-6z"/>${mark(of)}` : mark(of);
  const drawn = await draw(svg(480, 480, withGround ? '-6 -6 42 42' : '0 0 30 30', content));
  // Each size is reduced from one drawing of 960 pixels, 480 at twice the scale. The drawing is
  // square, so giving the width is enough.
  return sharp(drawn).resize(size).png({ palette: true, effort: 10 }).toBuffer();
}

for (const of of brands) {
  for (const size of [16, 32, 96]) {
    const file = `${IMAGES}/favicons/${of.key}/favicon${size}.png`;
    // The check comes before appIcon, so that an icon not asked for is not drawn either.
    if (isWanted(file)) await write(file, await appIcon(of, size, false));
  }
  for (const size of [80, 120, 128, 152, 167, 180, 192]) {
    const file = `${IMAGES}/app-icon/${of.key}/icon_${size}.png`;
    if (isWanted(file)) await write(file, await appIcon(of, size, true));
  }
}

for (const [of, file] of [
  [nelvora, 'public/favicon.ico'],
  [sandrel, 'public/favicon-sandrel.ico'],
]) {
  if (!isWanted(file)) continue;
  // An icon file is a directory of PNG files.
  const png = await appIcon(of, 32, false);
  // The head takes 22 bytes: 6 for the directory and 16 for its single entry. alloc fills it with
  // zeros, so the fields not set below stay 0.
  const head = Buffer.alloc(22);
  // Numbers in an icon file are little-endian. The first 1 says that the file holds icons, the
  // second that there is one picture.
  head.writeUInt16LE(1, 2);
  head.writeUInt16LE(1, 4);
  // Width and height have one byte each, so they must match the size passed to appIcon and cannot
  // be 256 as such, which writeUInt8 refuses.
  head.writeUInt8(32, 6);
  head.writeUInt8(32, 7);
  head.writeUInt16LE(1, 10);
  head.writeUInt16LE(32, 12);
  head.writeUInt32LE(png.length, 14);
  // The picture starts right after the head, at byte 22. A second picture would need another entry
  // of 16 bytes, which moves this offset.
  head.writeUInt32LE(head.length, 18);
  await write(file, Buffer.concat([head, png]));
}

/** Drawn inline, in the colour of the text around them. */
const SERVICES = {
  ico_opf: 'glasses',
  ico_dentaire: TOOTH,
  ico_hospi: 'hospital',
  ico_bien_etre: 'leaf',
  ico_medecin: 'stethoscope',
  ico_autres: 'hand-heart',
  'benefits/assistor': 'headset',
  'benefits/expatriation': 'plane-takeoff',
  'benefits/medical': 'receipt-euro',
  'benefits/hospitalisation': 'bed',
  'benefits/evacuation': 'helicopter',
  'benefits/psychological': 'message-circle-heart',
};

/**
 * These are written as text, without the browser or sharp, so each must be a complete svg element;
 * the HTML pieces used for pictures would not do.
 */
const drawings = [
  ...(await Promise.all(
    Object.entries(SERVICES).map(async ([name, pictogram]) => [
      `${IMAGES}/ico/mes_services/${name}.svg`,
      await icon(pictogram, 'currentColor', 48, 1.5),
    ]),
  )),
  [`${IMAGES}/dashboard/mysanteclair.svg`, plainLogo('Santéclair')],
  [`${IMAGES}/axa-unip/myeasysante.svg`, plainLogo('MyEasySanté')],
  ['public/assets/logo/quorvane.svg', logo(nelvora)],
  [`${IMAGES}/login/touchid.svg`, await icon('fingerprint-pattern', nelvora.ink, 24)],
  [`${IMAGES}/login/faceid.svg`, await icon('scan-face', nelvora.ink, 24)],
  [`${IMAGES}/ico/ico_compte.svg`, await icon('circle-user-round', nelvora.soft, 24)],
  [`${IMAGES}/ico/app/ico_back.svg`, await icon('arrow-left', nelvora.ink, 24)],
  [`${IMAGES}/ico/app/ico_back_black.svg`, await icon('arrow-left', nelvora.ink, 24)],
];
for (const [file, content] of drawings.filter(([file]) => isWanted(file))) {
  // A file of its own needs the namespace to be read as SVG. What svg() returns has it already,
  // and a second one would make the file invalid; what icon() returns lacks it.
  const standalone = content.includes('xmlns')
    ? content
    : content.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
  // Line breaks and their indentation shrink to one space and not to nothing, because a break can
  // stand between two attributes, as in the tag that icon writes.
  await write(file, standalone.replace(/\s*\n\s*/g, ' '));
}

// --- Leaflets --------------------------------------------------------------------------------

const leaflet = (of) => `
  <style>
    ${faces.join('')}
    body { margin: 0; color: ${of.ink}; font: 500 13px/1.6 Montserrat }
    h1 { margin: 32px 0 8px; font-size: 25px; line-height: 1.25 }
    h2 { margin: 26px 0 6px; color: ${of.main}; font-size: 15px }
    p, ul { margin: 0 0 8px }
    footer { margin-top: 32px; padding-top: 12px; border-top: 1px solid ${of.line}; color: ${of.soft}; font-size: 11px }
  </style>
  ${logo(of)}
  <h1>Portabilité : vos garanties santé continuent après votre contrat de travail</h1>
  <p>Votre contrat de travail a pris fin ? Vous pouvez garder gratuitement la complémentaire santé de votre
  ancien employeur, pour vous et pour vos ayants droit déjà couverts.</p>
  <h2>Les conditions</h2>
  <ul>
    <li>La fin du contrat ouvre droit à l'assurance chômage et n'est pas due à une faute lourde.</li>
    <li>Vous étiez couvert par le contrat collectif avant votre départ.</li>
  </ul>
  <h2>La durée</h2>
  <p>Le maintien commence à la fin du contrat de travail. Il dure autant que votre dernier contrat, compté en
  mois entiers, et 12 mois au plus. Il s'arrête plus tôt si vous n'êtes plus indemnisé, par exemple quand vous
  reprenez un emploi.</p>
  <h2>Les justificatifs à envoyer</h2>
  <ul>
    <li>Au départ : votre certificat de travail et l'attestation d'ouverture de vos droits au chômage.</li>
    <li>Ensuite : votre attestation de paiement, chaque fois que nous vous la demandons.</li>
  </ul>
  <p>Envoyez-les depuis votre espace client, rubrique « Mes demandes ».</p>
  <footer>${of.name}. Article L. 911-8 du Code de la sécurité sociale. Juin 2021.</footer>`;

// The first two names receive the same Nelvora leaflet.
for (const [name, of] of [
  ['juin2021', nelvora],
  ['quorvane_062021', nelvora],
  ['sandrel_062021', sandrel],
]) {
  const file = `public/assets/pdf/bulletininfo_salarie_portabilite_${name}.pdf`;
  if (!isWanted(file)) continue;
  // The leaflet brings its own styles and fonts, because setContent has removed those of the last
  // drawing.
  await page.setContent(leaflet(of));
  // On A4, 210 by 297 mm, these margins leave 170 by 257 mm for the text.
  const margin = { top: '20mm', right: '20mm', bottom: '20mm', left: '20mm' };
  await write(file, await page.pdf({ format: 'A4', margin, printBackground: true }));
}

// The connection to a browser left open would keep the script from ending.
await browser.close();
