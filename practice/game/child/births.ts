import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { WomenJson } from '@/static_data/WomenJson';
import type { PracticeLink } from '../../link/PracticeLink';
import { rowsOf } from '../../tables';
import { roll } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';
import { endOf } from '../time';
import { Child } from './Child';
import { makeTalents, type Talents } from './talents';

const women = table(WomenJson);
const hobbies = Object.keys(rowsOf<object>('Types', 'Hobby.0.Type')).map(Number);
const characters = Object.keys(rowsOf<object>('Types', 'WomanTempera.0.Type')).map(Number);

/** Smallest attribute and growth at birth, and their random range. */
const ATTRIBUTE = [15, 11] as const;
const GROWTH = [0.4, 0.31] as const;

/** Starts a pregnancy that lasts a number of seconds of the tables. */
export function expectChild(player: Player, send: PracticeLink['send'], seconds: number): void {
  player.birthAt = endOf(seconds);
  const tell = () => {
    if (bear(player)) tellFamily(player, send);
  };
  setTimeout(tell, player.birthAt - Date.now() + 1).unref();
}

/** Creates the child whose time has come, if any. */
export function bear(player: Player): Child | undefined {
  const { children, birthAt, wife } = player;
  if (birthAt === 0 || birthAt > Date.now()) return undefined;
  player.birthAt = 0;
  const sex = roll(2) === 0 ? CHILD_SEX_TYPE.FEMALE : CHILD_SEX_TYPE.MALE;
  // Every second child inherits its mother's character.
  const mother = women.getItemById(wife)?.temperaType;
  const character = mother && roll(2) === 0 ? mother : pick(characters);
  const child = new Child(children.length + 1, sex, character, pick(hobbies), bornWith());
  children.push(child);
  return child;
}

export function bornWith(): Talents {
  return makeTalents((talent) => {
    const [least, more] = talent.endsWith('Increase') ? GROWTH : ATTRIBUTE;
    return Number((least + Math.random() * more).toFixed(2));
  });
}

/** Sends the births to the client, which then requests the children itself. */
function tellFamily({ wife, children }: Player, send: PracticeLink['send']): void {
  send(Protocol.S_2_C_CONFIDANT_SYS_INFO, { wifeId: wife, childrenNum: children.length });
}

const pick = (choices: readonly number[]): number => choices[roll(choices.length)];
