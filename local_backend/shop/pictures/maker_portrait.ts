import type { Producer } from '../seed/makers/all_makers.ts';
import { seededChoice, seededNumber } from '../seed/words.ts';
import { landscapeScene } from './landscape.ts';
import { mix, svg } from './svg.ts';

const skins = ['#f3cfb3', '#e8b48f', '#d39a70', '#a9714b', '#7b4d33'];
const darkHairs = ['#2b2320', '#3d2a20', '#54382a', '#b9b4ad'];
const hairs = [...darkHairs, '#8a5a33', '#c9a262', '#8c3a22'];
const clothes = ['#33506b', '#7a3b45', '#5d6b3f', '#c08a3e', '#4b4f58', '#8a6f9c', '#2f6f6a'];

type Person = Pick<Producer, 'name' | 'pronoun' | 'country' | 'urlString'>;

/** Draws a winemaker in front of vines. The face is in the middle, to fit a round frame. */
export function makerPortrait(maker: Person): string {
  const { name, pronoun } = maker;
  const tone = seededNumber(`${name} skin`, 2) + lightestTone(maker);
  const skin = skins[tone] ?? '#e8b48f';
  const hair = seededChoice(`${name} hair`, tone > 1 ? darkHairs : hairs);
  const clothesColour = seededChoice(`${name} clothes`, clothes);
  const shade = mix(skin, '#5a2f20', 0.22);
  const hairStyle = seededNumber(`${name} cut`, 3);
  const back = pronoun === 'she' ? longHair(hair, hairStyle) : '';
  const front = pronoun === 'she' ? fringe(hair, hairStyle) : shortHair(hair, hairStyle);
  const hidesEars = pronoun === 'she' && hairStyle !== 1;
  const beard = pronoun === 'he' && seededNumber(`${name} beard`, 2) === 0 ? beardIn(hair) : '';
  return svg(
    1200,
    675,
    `${landscapeScene(maker.urlString)}${back}
<path d="M330 690Q340 530 500 496L600 470L700 496Q860 530 870 690Z" fill="${clothesColour}"/>
<path d="M548 480L600 560L652 480L640 420H560Z" fill="${shade}"/>
<path d="M536 484L600 572L664 484L690 494L606 610H594L510 494Z" fill="${mix(clothesColour, '#ffffff', 0.3)}"/>
${hidesEars ? '' : `<g fill="${skin}"><ellipse cx="489" cy="312" rx="17" ry="27"/><ellipse cx="711" cy="312" rx="17" ry="27"/></g>`}
<path d="M490 290Q490 170 600 170T710 290Q714 452 600 456Q486 452 490 290Z" fill="${skin}"/>
${beard}
<g fill="#2d2522"><circle cx="556" cy="306" r="8"/><circle cx="644" cy="306" r="8"/></g>
<g fill="none" stroke-linecap="round" stroke-width="7"><path d="M538 280Q556 270 574 279M626 279Q644 270 662 280" stroke="${mix(hair, '#2d2522', 0.4)}"/><path d="M600 318Q588 350 604 354" stroke="${shade}"/><path d="M564 388Q600 416 636 388" stroke="${mix(shade, '#8d2f2f', 0.5)}"/></g>
${front}${extras(name)}`,
  );
}

function lightestTone({ country, name }: Person): number {
  if (/Thandeka|Aroha/.test(name)) return name.startsWith('T') ? 3 : 2;
  return /Spain|Portugal|Italy|Greece|Chile|Argentina/.test(country) ? 1 : 0;
}

function longHair(colour: string, hairStyle: number): string {
  return (
    [
      `<path d="M470 300Q460 140 600 140T730 300Q744 470 716 540H484Q456 470 470 300Z" fill="${colour}"/>`,
      `<circle cx="600" cy="132" r="54" fill="${colour}"/>`,
      `<path d="M474 300Q464 142 600 142T726 300Q734 400 706 436H494Q466 400 474 300Z" fill="${colour}"/>`,
    ][hairStyle] ?? ''
  );
}

function fringe(colour: string, hairStyle: number): string {
  return (
    [
      `<path d="M484 306Q480 150 600 150T716 306Q700 232 610 206Q520 226 484 306Z" fill="${colour}"/>`,
      `<path d="M484 290Q486 152 600 152T716 290Q690 214 600 206Q510 214 484 290Z" fill="${colour}"/>`,
      `<path d="M482 316Q476 150 600 150T718 316Q712 250 684 226Q590 258 510 232Q488 256 482 316Z" fill="${colour}"/>`,
    ][hairStyle] ?? ''
  );
}

function shortHair(colour: string, hairStyle: number): string {
  return (
    [
      `<path d="M484 284Q476 148 604 146T716 284Q702 226 664 212Q580 222 530 206Q494 230 484 284Z" fill="${colour}"/>`,
      `<path d="M484 300Q482 214 506 200Q486 250 496 300ZM716 300Q718 214 694 200Q714 250 704 300Z" fill="${colour}"/>`,
      `<path d="M482 296Q466 170 560 142Q690 120 718 220Q722 260 716 296Q700 240 676 222Q560 236 512 216Q490 250 482 296Z" fill="${colour}"/>`,
    ][hairStyle] ?? ''
  );
}

function beardIn(colour: string): string {
  return `<path d="M490 320Q492 470 600 474T710 320Q700 372 660 366Q600 348 540 366Q500 372 490 320ZM560 384Q600 374 640 384Q630 414 600 414T560 384Z" fill="${colour}" fill-rule="evenodd"/>`;
}

function extras(name: string): string {
  switch (seededNumber(`${name} extras`, 4)) {
    case 0:
      return '<g fill="none" stroke="#3a3330" stroke-width="6"><circle cx="556" cy="308" r="30"/><circle cx="644" cy="308" r="30"/><path d="M586 304Q600 296 614 304"/></g>';
    case 1:
      return '<path d="M410 206Q600 150 790 206Q770 232 600 222Q430 232 410 206Z" fill="#d9b878"/><path d="M500 196Q500 96 600 96T700 196Q600 176 500 196Z" fill="#e6c98d"/><path d="M499 194Q600 172 701 194V176Q600 154 499 176Z" fill="#7a4a3a"/>';
    default:
      return '';
  }
}
