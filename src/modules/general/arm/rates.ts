import { Label, type Node } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** The rates of soldiers; each has a row of its name. The defence rates stand below those of attack. */
export const ATTACK_RATES = ['strengthAtkRate', 'leaderAtkRate', 'intellectAtkRate'] as const;
export const DEFENCE_RATES = ['strengthDefRate', 'leaderDefRate', 'intellectDefRate'] as const;

type RateName = (typeof ATTACK_RATES)[number] | (typeof DEFENCE_RATES)[number];
export type Rates = Readonly<Record<RateName, number>>;

/** Labels of a row for the number and for the grade. */
interface Columns {
  number: string;
  grade: string;
}

/** Writes rates into their rows, each in the colour of its grade; without any the rows are empty. */
export function showRates(area: Node, rates: Rates | null, { number, grade }: Columns): void {
  const { types } = StaticData.instance;
  const show = (name: RateName, gradeOf: typeof types.getAttackQuality) => {
    const rate = rates?.[name] ?? 0;
    const { name: word, color } = gradeOf.call(types, rate);
    const texts = { [number]: rate.toFixed(2), [grade]: word };
    for (const [part, text] of Object.entries(texts)) {
      const label = area.find(`${name}/${part}`)?.getComponent(Label);
      if (label) {
        label.text = rates ? text : '';
        label.node.color = color;
      }
    }
  };
  for (const name of ATTACK_RATES) {
    show(name, types.getAttackQuality);
  }
  for (const name of DEFENCE_RATES) {
    show(name, types.getRecoveryQuality);
  }
}
