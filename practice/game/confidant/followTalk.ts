import { Protocol } from '@/network/protocol/Protocol';
import { MOST_CHILDREN } from '@/rules/confidants';
import type { PracticeLink } from '../../link/PracticeLink';
import { expectChild } from '../child/births';
import { roll } from '../dice';
import type { Player } from '../Player';
import { endOf } from '../time';
import type { Lady } from './Lady';

const DAY = 86_400;
/**
 * Friendship level from which the matchmaker can propose, and the chance of one in this many talks,
 * once a day.
 */
const FIRST_PROPOSAL = 60;
const CHANCE = 5;
const PROPOSALS = 'proposals';
/** Friendship level from which the lady always agrees, and her chance below it. */
const SURE = 80;
const WILLING = 2;
/** Seconds from a pregnancy to the birth, and from the birth to the next pregnancy. */
const PREGNANCY = 3 * DAY;
const REST = 4 * DAY;

/** Possible results of a talk: a proposal of the matchmaker, or a pregnancy of the wife. */
export function followTalk(
  player: Player,
  { row, dearLv }: Lady,
  send: PracticeLink['send'],
): void {
  const { courtship, confidants, wife, today } = player;
  const npcId = row.ident;
  const isChoice = !wife && confidants.has(npcId) && dearLv >= FIRST_PROPOSAL;
  if (npcId === wife) {
    conceive(player, send);
  } else if (isChoice && today.get(PROPOSALS) === 0 && roll(CHANCE) === 0) {
    today.add(PROPOSALS);
    const isWilling = dearLv >= SURE || roll(WILLING) === 0;
    courtship.promise = { id: npcId, isWilling };
    send(Protocol.S_2_C_CONFIDANT_MARRY_PROMISE, { ret: Number(isWilling), npcId });
  }
}

function conceive(player: Player, send: PracticeLink['send']): void {
  const { courtship, children, birthAt } = player;
  const isTime = birthAt === 0 && Date.now() >= courtship.childFrom;
  if (isTime && children.length < MOST_CHILDREN) {
    expectChild(player, send, PREGNANCY);
    courtship.childFrom = endOf(PREGNANCY + REST);
    send(Protocol.S_2_C_CONFIDANT_PREGNANCY, {});
  }
}
