import { seededChoice, seededNumber } from '../seed/words.ts';
import { mix, svg } from './svg.ts';

interface Light {
  top: string;
  horizon: string;
  land: string;
}

const lights: Light[] = [
  { top: '#f4c9a8', horizon: '#fdf0dc', land: '#7b8a4e' },
  { top: '#a9cbe0', horizon: '#eef4ee', land: '#6a8f52' },
  { top: '#e8b3a6', horizon: '#fbe9d7', land: '#7d7a48' },
  { top: '#bcd6d2', horizon: '#f6f3e2', land: '#5f8a63' },
  { top: '#c9bfdc', horizon: '#f9ebe2', land: '#6c7d5a' },
];

/** Draws a landscape, such as for the thumbnail of a film. The same name always results in the same landscape. */
export function landscape(name: string): string {
  return svg(1200, 675, landscapeScene(name));
}

export function landscapeScene(name: string): string {
  const light = seededChoice(`${name} light`, lights);
  const sunX = 180 + seededNumber(`${name} sun`, 840);
  const middle = seededChoice(`${name} country`, [mountains, sea, hills])(name, light);
  return `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.top}"/><stop offset=".7" stop-color="${light.horizon}"/></linearGradient></defs>
<rect width="1200" height="675" fill="url(#sky)"/>
<circle cx="${sunX}" cy="${190 + seededNumber(name, 70)}" r="54" fill="#fffaf0" opacity=".85"/>
${middle}${vines(light)}${house(name, light)}`;
}

function mountains(name: string, { top, horizon, land }: Light): string {
  const peak = 150 + seededNumber(`${name} peak`, 80);
  return `<path d="M0 400L180 ${peak + 90}L300 330L520 ${peak}L700 320L860 ${peak + 70}L1200 390V675H0Z" fill="${mix('#7c8aa5', top, 0.45)}"/>
<path d="M520 ${peak}L585 ${peak + 72}L540 ${peak + 58}L505 ${peak + 86}L462 ${peak + 62}Z" fill="#fff" opacity=".8"/>
<path d="M0 440Q300 370 620 420T1200 400V675H0Z" fill="${mix(land, horizon, 0.4)}"/>`;
}

function sea(name: string, { top, horizon, land }: Light): string {
  const cape = 330 + seededNumber(`${name} cape`, 40);
  return `<rect y="345" width="1200" height="150" fill="${mix('#3f7f9c', top, 0.3)}"/>
<path d="M0 368H1200M140 398H700M560 428H1160" stroke="#fff" stroke-width="3" opacity=".3"/>
<path d="M1200 ${cape - 80}Q980 ${cape - 60} 820 430V500H1200Z" fill="${mix(land, horizon, 0.3)}"/>`;
}

function hills(name: string, { horizon, land }: Light): string {
  const tilt = seededNumber(`${name} tilt`, 90) - 45;
  return `<path d="M0 ${370 + tilt}Q300 ${270 - tilt} 640 360T1200 ${330 + tilt}V675H0Z" fill="${mix(land, horizon, 0.58)}"/>
<path d="M0 ${430 - tilt}Q420 ${420 + tilt} 720 400T1200 ${420 - tilt}V675H0Z" fill="${mix(land, horizon, 0.32)}"/>`;
}

/** Draws rows of vines that run towards the horizon. */
function vines({ land }: Light): string {
  const rows = Array.from({ length: 19 }, (_, index) => {
    const x = (index - 9) * 150;
    return `<path d="M${600 + x * 0.42} 486L${600 + x * 1.5} 690"/>`;
  }).join('');
  return `<path d="M0 492Q600 440 1200 492V675H0Z" fill="${land}"/>
<g stroke="${mix(land, '#22331c', 0.5)}" stroke-width="15" stroke-linecap="round" stroke-dasharray="3 20" opacity=".75">${rows}</g>`;
}

function house(name: string, { land }: Light): string {
  const x = 120 + seededNumber(`${name} house`, 2) * 800;
  const tree = mix(land, '#1d2f1f', 0.55);
  return `<g transform="translate(${x} 408)"><path d="M0 34L38 8L76 34V78H0Z" fill="#f6ead6"/><path d="M-7 38L38 4L83 38Z" fill="#b5634a"/><rect x="30" y="50" width="15" height="28" fill="#7d5a45"/><path d="M104 80Q90 30 104 -16Q118 30 104 80ZM134 82Q122 42 134 4Q146 42 134 82Z" fill="${tree}"/></g>`;
}
