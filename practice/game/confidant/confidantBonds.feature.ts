/*
 * Handles the bond between the player and his confidants, and keeps the fight power and the list
 * of greeters in step with it. Requests to make or end a bond go to join or part, which change
 * nothing when they refuse; a refusal is answered with the full state. After a change, the power
 * shares are updated first, then the request is answered and the greeters are sent. A lock stands
 * in the way of ending a bond until its countdown has run out.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_BREAK_TYPE as Way } from '@/core/enum/ConfidantEnum';
import { EFFECT_TYPE, GOLD_PAY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { levelAfterBreak, roomForConfidants } from '@/rules/confidants';
import { WomenJson } from '@/static_data/WomenJson';
import { feature } from '../feature';
import { table, typeValue } from '../table';
import { endOf } from '../time';
import { tellConfidants, updatePowerShares } from './circle';
import type { Lady } from './Lady';

const pavilion = table(WomenJson).getTongQueIds();

/** Seconds from the player's request until a confidant is unlocked. */
const UNLOCKING = 86_400;
/** Friendship levels of a veteran account's confidants, by their ids. */
const VETERAN_LEVELS = { 4: 62, 6: 84, 5: 40, 2: 37, 1: 28, 101: 22, 9: 15, 13: 12, 3: 8 };

/**
 * Confidants: making and ending the bond, locks, and the lady who greets the player in his city.
 */
export default feature((player, { on, send, pay, atLogin }) => {
  const { courtship, confidants, skillPoints } = player;
  // Runs at setup, before the power shares are computed, and ignores the room for confidants.
  // Level 62, for example, gives happiness 20. If an id has no lady, the levels land on a
  // throwaway object.
  for (const [id, level] of Object.entries(player.isVeteran ? VETERAN_LEVELS : {})) {
    const lady = courtship.meet(Number(id));
    Object.assign(lady ?? {}, { dearLv: level, happyLv: Math.floor(level / 3) });
    if (level >= CommonConfig.CONFIDANT_BASE_LV) confidants.add(Number(id));
  }
  updatePowerShares(player);

  const join = ({ row, dearLv }: Lady): boolean => {
    const room = roomForConfidants(skillPoints.get(EFFECT_TYPE.CONFIDANTE) ?? 0);
    const isWilling = dearLv >= CommonConfig.CONFIDANT_BASE_LV;
    if (!isWilling || confidants.has(row.ident) || confidants.size >= room) return false;
    confidants.add(row.ident);
    return true;
  };
  const part = (lady: Lady, way: Way): boolean => {
    const { ident } = lady.row;
    // The wife and a locked lady cannot be parted with, and a running unlock counts as locked
    // until its time reaches 0.
    const isFree = confidants.has(ident) && ident !== player.wife && lady.lockTime === 0;
    const price = way === Way.ZHI_CHI ? typeValue('GoldPay', GOLD_PAY_TYPE.BREAK_ZHI_CHI) : 0;
    // Payment comes last in the condition, so a request refused for another reason costs nothing.
    // Ways other than ZHI_CHI have the price 0.
    if (!isFree || !pay({ costType: Kind.GOLD, value: price })) return false;
    confidants.delete(ident);
    lady.fallTo(levelAfterBreak(lady.dearLv, way));
    return true;
  };

  on(Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, ({ npcId, op }) => {
    const lady = courtship.find(npcId);
    // Every operation except BE_CONFIDANT is treated as a way to part. A lady whom the player has
    // not met is a refusal.
    const isDone = lady && (op === Way.BE_CONFIDANT ? join(lady) : part(lady, op));
    if (!isDone) {
      tellConfidants(player, send);
      return;
    }
    updatePowerShares(player);
    send(Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH, { npcId, op });
    tellGreeters();
  });

  /** Locks a confidant, or starts unlocking a locked one. */
  on(Protocol.C_2_S_CONFIDANT_BIND, ({ npcId }) => {
    const lady = courtship.find(npcId);
    if (!lady || !confidants.has(npcId)) {
      tellConfidants(player, send);
      return;
    }
    // A lock without end turns into a countdown of a day. Any other state, including a countdown
    // that is still running, becomes a lock without end again.
    lady.lockedUntil = lady.lockTime < 0 ? endOf(UNLOCKING) : -1;
    send(Protocol.S_2_C_CONFIDANT_BIND, { npcId, lockTime: lady.lockTime });
  });

  // Greeting in the city

  let greeter = 0;
  const greeters = () => pavilion.filter((id) => confidants.has(id));
  const tellGreeters = () => {
    // A greeter whose bond has ended must not stay chosen, so the choice is checked on each
    // sending.
    if (!greeters().includes(greeter)) greeter = 0;
    send(Protocol.S_2_C_CONFIDANT_SEND_WELCOME, { setId: greeter, ids: greeters() });
  };
  atLogin(tellGreeters);
  on(Protocol.C_2_S_CONFIDANT_SET_WELCOME, ({ id }) => {
    // An id outside the current greeters clears the choice, and the answer tells the client the id
    // that really holds.
    greeter = greeters().includes(id) ? id : 0;
    send(Protocol.S_2_C_CONFIDANT_SET_WELCOME, { id: greeter });
  });
});
