import { backOffice } from '../addresses.ts';

/** Address of a picture that the back office would store: a drawn one, different for each name. */
export const pictureAddress = (name: string) =>
  `${backOffice}/outside/picture/${encodeURIComponent(name)}`;

/** Address of a partner's logo: its name in plain letters. */
export const logoAddress = (name: string) =>
  `${backOffice}/outside/logo/${encodeURIComponent(name)}`;

export function drawPicture(name: string): string {
  const hue = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="960" height="540" viewBox="0 0 960 540">
    <path fill="hsl(${hue} 45% 88%)" d="M0 0h960v540H0z"/>
    <circle cx="690" cy="190" r="210" fill="hsl(${hue} 45% 78%)"/>
    <path fill="hsl(${(hue + 40) % 360} 40% 62%)" d="M0 540c120-190 330-240 520-130s330 60 440-50v180z"/>
  </svg>`;
}

export function drawLogo(name: string): string {
  const width = name.length * 20 + 40;
  const text = name.replace(/[&<]/g, ' ');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="60" viewBox="0 0 ${width} 60">
    <rect width="${width}" height="60" rx="10" fill="#eef4f5"/>
    <text x="50%" y="39" text-anchor="middle" font-family="Arial" font-size="28" font-weight="700" fill="#16323a">${text}</text>
  </svg>`;
}
