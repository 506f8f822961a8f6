/*
 * Starts a new round of an earlier part of a child's education, or breaks off one that is running.
 * The start request checks stage, lock and service, takes the price, and lets beginAnew set up the
 * state for the chosen kind. The stop request gives up an awakening, a city or the purple line.
 * Both then bring the child's service up to date and tell the client. The order in which service
 * is left or resumed around the change differs between the school kinds and the later ones.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_REBUILD_TYPE as Anew, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import {
  DISCOUNT_TYPE as Discount,
  REWARD_GOODS_TYPE as Kind,
  GOLD_PAY_TYPE as Pay,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { homeGifts, PRICE_OF_PRACTICE } from '@/rules/childCity';
import { PRICE_OF_SCHOOL } from '@/rules/childStudy';
import { feature } from '../feature';
import type { Player } from '../Player';
import { typeValue } from '../table';
import { Awakening } from './Awakening';
import { bornWith } from './births';
import type { Child } from './Child';
import { City } from './City';
import { tellCity } from './cityNews';
import { School } from './School';
import { isFree, leaveService, serve, tellService } from './service';
import { isTaken } from './skills';
import { isAtSchool, refuse, tellChild } from './tell';

/** Stages at which a re-education can start. */
const { SIX, NINE, TWELVE, FOURTEEN } = Section;
/**
 * A part can be repeated only after it has been passed: at NINE the awakening lies behind the
 * child, so AWAKE is open, while PRACTICE waits for TWELVE and LEADERSHIP for FOURTEEN. Children
 * in the middle of a stage are absent from these lists.
 */
const FROM: Readonly<Record<Anew, readonly Section[]>> = {
  [Anew.ATTR]: [SIX, NINE, TWELVE, FOURTEEN],
  [Anew.SKILL]: [SIX, NINE, TWELVE, FOURTEEN],
  [Anew.EDUCATE]: [SIX, NINE, TWELVE, FOURTEEN],
  [Anew.AWAKE]: [NINE, TWELVE, FOURTEEN],
  [Anew.PRACTICE]: [TWELVE, FOURTEEN],
  [Anew.LEADERSHIP]: [FOURTEEN],
};
/** Kinds of re-education for which a general leaves his service. */
const AT_SCHOOL: readonly Anew[] = [Anew.ATTR, Anew.SKILL, Anew.EDUCATE];

/** Re-education of children at school, in the awakening, in a city or on the purple line. */
export default feature((player, { on, send, pay, gain }) => {
  const { children } = player;
  const find = (pos: number) => children.find((child) => child.pos === pos);
  const payGold = (value: number) => value === 0 || pay({ costType: Kind.GOLD, value });

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, ({ pos, bAttri: kind }) => {
    const child = find(pos);
    // The client reports a finished city as a re-education first; the request that follows ends it.
    if (!child || (kind === Anew.PRACTICE && child.stage === Section.ELEVEN)) return;
    // A child still at school may start its schooling over. This case skips the checks of stage,
    // lock and service, and has its own price.
    const isPupil = kind === Anew.EDUCATE && isAtSchool(child);
    // A kind that the table does not know gives undefined here and ends in the refusal.
    const isIdle = FROM[kind as Anew]?.includes(child.stage) && child.lockTime === 0;
    const canGo = isPupil || (isIdle && (!AT_SCHOOL.includes(kind) || isFree(player, child)));
    // Payment is the last condition, so gold is taken only when the change will follow.
    if (!canGo || !payGold(isPupil ? priceOfSchool(player) : priceOf(player, kind))) {
      refuse(child, send);
      return;
    }
    // Service ends while the child still has its old stage and life, which beginAnew then changes.
    if (AT_SCHOOL.includes(kind) && !isPupil) leaveService(player, child, send);
    beginAnew(player, child, kind);
    // The later kinds do not take the child out of service, so its general is updated after the
    // change instead.
    if (!AT_SCHOOL.includes(kind)) serve(player, child);
    tellChild(player, child, send);
    tellCity(player, child, send);
    if (!AT_SCHOOL.includes(kind)) tellService(player, child, send);
  });

  /** Returns a child to its former state. A governor brings goods home. */
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    const { stage, city } = child;
    // Giving up an awakening has a price. If it cannot be paid, none of the other branches fits
    // stage SEVEN, and the request is refused.
    if (stage === Section.SEVEN && payGold(CommonConfig.CHILD_STOP_AWAKE_COST)) {
      child.giveUp();
      child.awakening = undefined;
    } else if (city && (stage === Section.TEN || stage === Section.ELEVEN) && !city.isOver) {
      // The gifts depend on the city's quality and the quarter reached, so they must be worked out
      // before the city is cleared.
      const { amber, sapphire, langyaJade } = homeGifts(city.quality, city.quarter);
      const gifts = [
        { costType: Kind.AMBER, value: amber },
        { costType: Kind.SAPPHIRE, value: sapphire },
        { costType: Kind.LANGYA_JADE, value: langyaJade },
      ];
      gain(...gifts.filter(({ value }) => value > 0));
      child.giveUp();
      child.city = undefined;
    } else if (stage === Section.THIRTEEN) {
      child.leavePurpleLine();
    } else {
      refuse(child, send);
      return;
    }
    serve(player, child);
    tellChild(player, child, send);
    tellService(player, child, send);
  });
});

function beginAnew(player: Player, child: Child, kind: Anew): void {
  // Read before begin moves the child on: School must remember the stage at which the re-education
  // started, not the one it sets.
  const { stage, life } = child;
  // A re-education before the purple line ends that line, except at school.
  const isLater = kind === Anew.AWAKE || kind === Anew.PRACTICE || kind === Anew.LEADERSHIP;
  // Done before the new stage begins. The test passed along rejects skills that are already taken.
  // For LEADERSHIP this is the whole change, as the switch has no case for it.
  if (isLater && stage === Section.FOURTEEN) {
    child.leavePurpleLine((skill) => !isTaken(player, child, skill));
  }
  switch (kind) {
    // Draws new talents as at birth. The remembered stage later tells beginSkills that only
    // attributes are being learnt.
    case Anew.ATTR:
      child.begin('school', Section.TWO, bornWith());
      child.school = new School(stage);
      break;
    // Keeps the talents from school and starts directly at the skills, in stage FOUR.
    case Anew.SKILL:
      child.begin('school', Section.FOUR, life.talents.school);
      // The child can choose among all series again.
      Object.assign(child.life, { skill: 0, occupation: 0 });
      child.school = new School(stage);
      break;
    // Repeats both attributes and skills, so no stage to return to is handed over.
    case Anew.EDUCATE:
      child.goBackToSchool(bornWith());
      break;
    case Anew.AWAKE:
      child.begin('awakening', Section.SEVEN);
      child.awakening = new Awakening();
      break;
    case Anew.PRACTICE:
      child.begin('city', Section.TEN);
      child.city = new City();
      break;
  }
}

/**
 * Prices from the tables and settings are multiplied by the player's discount and cut to whole
 * gold: 99 at 0.5 gives 49. PRACTICE has a fixed price.
 */
function priceOf(player: Player, kind: Anew): number {
  const reduced = (price: number, discount: Discount) =>
    Math.trunc(price * player.discountOn(discount));
  switch (kind) {
    case Anew.ATTR:
      return reduced(typeValue('GoldPay', Pay.CHILD_ATTR_RESTUDY), Discount.CHILD_ATTR_RESTUDY);
    case Anew.SKILL:
      return reduced(typeValue('GoldPay', Pay.CHILD_SKILL_RESTUDY), Discount.CHILD_SKILL_RESTUDY);
    case Anew.EDUCATE:
      return reduced(
        typeValue('GoldPay', Pay.CHILD_EDUCATE_RESTUDY),
        Discount.CHILD_EDUCATE_RESTUDY,
      );
    case Anew.AWAKE:
      return reduced(CommonConfig.CHILD_AWAKE_COST, Discount.CHILD_EDUCATE_AWAKE);
    case Anew.PRACTICE:
      return PRICE_OF_PRACTICE;
    // LEADERSHIP ends up here; payGold accepts 0 without a payment.
    default:
      return 0;
  }
}

/** Price of a re-education for a child that is still at school. */
const priceOfSchool = (player: Player): number =>
  Math.trunc(PRICE_OF_SCHOOL * player.discountOn(Discount.CHILD_EDUCATE_RESTUDY));
