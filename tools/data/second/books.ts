import { EFFECT_TYPE as Effect } from '@/core/enum/TypeEnum';
import { bookSkills } from '../gradedSkills';
import { byIdent, writeTable } from './writeTable';

const GRADES = 5;
const LEVELS = 10;

/** The books, and what they add in the first and from a later grade on. */
const BOOKS = [
  {
    name: '《孙子兵法》',
    attributes: [Effect.ALL_ATTACK, Effect.MILITARY_STRENGTH, Effect.ATK_WEI, Effect.ATK_QUN],
  },
  {
    name: '《六韬》',
    attributes: [Effect.ALL_DEFENSE, Effect.MILITARY_STRENGTH, Effect.DEF_WU, Effect.DEF_QUN],
  },
  {
    name: '《三略》',
    attributes: [Effect.ALL_ATTACK, Effect.ALL_DEFENSE, Effect.ATK_SHU, Effect.ATK_WU],
  },
];

const rows = BOOKS.flatMap((book, index) =>
  Array.from({ length: GRADES * LEVELS + 1 }, (_, step) => {
    // The last level of a grade is the start of the next one, so only the first has a level 0.
    const grade = Math.max(1, Math.ceil(step / LEVELS));
    const level = step - (grade - 1) * LEVELS;
    const isLastOfGrade = level === LEVELS;
    return {
      ident: index * (GRADES * LEVELS + 1) + step + 1,
      bookId: index + 1,
      grade,
      level,
      name: book.name,
      icon: `MilitaryBook/book_${index + 1}.png`,
      experience: isLastOfGrade ? 0 : 100 * grade * grade * (level + 1),
      fragment: level === 0 || isLastOfGrade ? 20 * grade : 0,
      skillId: bookSkills[index].firstId + grade - 1,
      Attribute: book.attributes
        .slice(0, grade + 1)
        .map((type) => ({ type, value: amountOf(type, step) })),
    };
  }),
);

/** Attacks and defences against a country are fractions. */
function amountOf(type: Effect, step: number): number {
  if (type >= Effect.ATK_SHU && type <= Effect.DEF_QUN) return (step + 1) / 500;
  return (step + 1) * (type === Effect.MILITARY_STRENGTH ? 200 : 30);
}

writeTable('MilitaryBooks', { MilitaryBook: byIdent(rows) });
