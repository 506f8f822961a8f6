import {
  CHILD_AWAKE_EFFECT_VALUE as Rank,
  CHILD_AWAKE_EVENT_TYPE as What,
} from '@/core/enum/ChildEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import { AwakeCostData } from '@/static_data/AwakeCostData';
import { AwakeData } from '@/static_data/AwakeData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { skillDiscount, skillPrice, specialDiscount, specialPrice } from './awakePrices';

type AwakeInfo = Answers['S_2_C_GENERAL_SCHOOL_AWAKE_INFO'];

/** Index of the special event or skill. */
export const FOURTH = 3;

/** Offer for a grown child: up to three normal events, and a special event or skill. */
export class AwakeOffer {
  readonly events: readonly AwakeData[];
  /** Skill id; below 0 for a special event, 0 for none. */
  readonly skillId: number;
  /** Kinds of events that would continue the chain. */
  readonly nextKinds: ReadonlyMap<number, number>;

  constructor(
    { count, project, skillId }: Pick<AwakeInfo, 'count' | 'project' | 'skillId'>,
    chain: readonly number[],
  ) {
    const normal = project.slice(0, count).map(readEvent);
    this.skillId = skillId;
    this.events = skillId === 0 ? normal : [...normal, readFourth(skillId)];
    const kinds = chain.map(kindOf).filter((kind) => kind > 0);
    this.nextKinds = StaticData.instance.eventHitJson.getNextHitEffectTypes(kinds);
  }

  at(index: number): AwakeData | undefined {
    return this.events.find((event) => event.index === index);
  }

  /** Whether an event is still offered. */
  has({ index, ident, skillId }: AwakeData): boolean {
    const event = this.at(index);
    return event?.ident === ident && event.skillId === skillId;
  }

  /** Whether an event would continue the chain. */
  goesOn({ eventType, effectType }: AwakeData): boolean {
    return eventType === What.EVENT && this.nextKinds.has(effectType);
  }
}

const kindOf = (id: number): number =>
  StaticData.instance.awakeJson.getItemById(id)?.effectType ?? 0;

function readEvent(id: number, index: number): AwakeData {
  const event = new AwakeData();
  event.praseById(id);
  // This price is the same at every level.
  for (const cost of event.costList) {
    cost.isMultiplyLv = false;
  }
  return Object.assign(event, { eventType: What.EVENT, index });
}

function readFourth(skillId: number): AwakeData {
  const isSkill = skillId > 0;
  const eventType = isSkill ? What.SKILL : What.SPECIAL;
  const event = Object.assign(new AwakeData(), {
    ident: 100 * eventType,
    eventType,
    effectValue: isSkill ? Rank.FOUR : Rank.FIVE,
    icon: isSkill ? 'ChildTrain/xl048' : 'ChildTrain/xl049',
    name: getText(isSkill ? 'wifeandson.awaken.text25' : 'wifeandson.awaken.text24'),
    skillId: Math.max(0, skillId),
    index: FOURTH,
  });
  const price = isSkill ? priceOfSkill(skillId) : specialPrice();
  if (price > 0 || !isSkill) {
    event.addCost(
      Object.assign(new AwakeCostData(), {
        costType: REWARD_GOODS_TYPE.GOLD,
        minValue: price,
        isDiscount: (isSkill ? skillDiscount() : specialDiscount()) < 1,
      }),
    );
  }
  return event;
}

/** Price of a skill; 0 if it is free. */
export const priceOfSkill = (skillId: number): number =>
  skillPrice(StaticData.instance.childAwakeSkillJson.getSkillById(skillId)?.cost ?? 0);
