import { BODY, GROWTH, HEAD } from '@/modules/child/growth';
import { type Pen, picture, write } from '../brush';
import { type Doing, type Kid, kidHead, paintBack, paintKid, paintKidHead } from '../people/child';

/**
 * Looks of the player's children, as in `src/modules/child/kidLook.ts`, with their later clothes.
 */
const KIDS: Readonly<Record<string, Omit<Kid, 'age'>>> = {
  girl_red: { girl: true, robe: 'red', girdle: 'ochre' },
  girl_pink: { girl: true, robe: 'pink', girdle: 'teal' },
  girl_purple: { girl: true, robe: 'purple', girdle: 'ochre' },
  boy_red: { robe: 'red', girdle: 'ochre' },
  boy_blue: { robe: 'blue', skin: 'light' },
  boy_green: { robe: 'green', girdle: 'ochre' },
  boy_purple: { robe: 'purple', girdle: 'ochre' },
  girl_governor: { girl: true, robe: 'red', girdle: 'ochre', top: 'tall' },
  boy_governor: { robe: 'red', girdle: 'ochre', top: 'tall' },
};
/** Looks by age; a newborn wears a tiger cap. */
const AGES: Readonly<Record<string, Pick<Kid, 'age' | 'top'>>> = {
  baby: { age: 1, top: 'tiger' },
  small: { age: 3 },
  half: { age: 7 },
  big: { age: 11 },
  grown: { age: 15 },
};
const MOODS: Readonly<Record<string, Pick<Kid, 'mood' | 'glad'>>> = {
  smile: {},
  laugh: { mood: 'laugh' },
  recite: { mood: 'recite' },
  firm: { mood: 'firm' },
  glad: { mood: 'laugh', glad: true },
};
const kidOf = (who: string, age: string, mood = 'smile'): Kid => ({
  ...KIDS[who]!,
  ...AGES[age]!,
  ...MOODS[mood]!,
});

/** Scale at which a picture still shares a page with the others. */
const SCALE = 0.9;

const body = (who: string, doing: string) =>
  picture(BODY.width * SCALE, BODY.height * SCALE, (pen) => {
    pen.scale(SCALE, SCALE);
    pen.translate(BODY.width / 2, BODY.height - BODY.ground);
    const kid = kidOf(who, 'big');
    pen.scale(1 / GROWTH.big.body, 1 / GROWTH.big.body);
    paintKid(pen, kid, doing as Doing, true);
    if (doing === 'balance') writeOnBurden(pen);
  });

/** Writes the text on the flag and the weight on the stone. */
function writeOnBurden(pen: Pen): void {
  pen.scale(GROWTH.big.body, GROWTH.big.body);
  write(pen, '帅', 114, -230, 25, '#ffe9a8');
  write(pen, '百', -94, -212, 20, '#2f3a36');
}

const onHead = (who: string, age: string, mood: string | undefined, paint: typeof paintBack) =>
  picture(HEAD.width, HEAD.height, (pen) => {
    pen.translate(HEAD.width / 2, HEAD.height - HEAD.chin);
    const kid = kidOf(who, age, mood);
    const stage = age === 'baby' ? 'small' : (age as keyof typeof GROWTH);
    paint(pen, kid, GROWTH[stage].head);
  });

/**
 * A child that breathes and blinks, in layers: "ui/scenes/kid/figure/girl_pink/body/read" and, before it,
 * "…/head/half/smile"; behind it "…/back/half".
 */
const figure = (who: string, part: string, which: string, mood?: string) => {
  if (part === 'body') return body(who, which);
  return onHead(who, which, mood, part === 'head' ? paintKidHead : paintBack);
};

/** Portrait of a child before silk: "ui/scenes/kid/portrait/girl_pink/half". */
const portrait = (who: string, age: string) => kidHead(kidOf(who, age));

export default { figure, portrait };
