import {
  ChallengeTypeEnum,
  ChallengeRemainTimeEnum as Clock,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { getText } from '@/utils/getText';

const TITLES: Readonly<Partial<Record<Stage, string>>> = {
  [Stage.TOP_32]: 'challenge.new.text7',
  [Stage.TOP_16]: 'challenge.new.text8',
  [Stage.TOP_8]: 'challenge.new.text9',
  [Stage.TOP_4]: 'challenge.new.text10',
  [Stage.TOP_2]: 'challenge.new.text11',
  [Stage.TOP_1]: 'challenge.new.text11',
};

export function titleOf(stage: Stage, isOpen: boolean): string {
  if (stage === Stage.TOP_64) {
    return getText(isOpen ? 'challenge.new.text6' : 'challenge.new.text5');
  }
  return getText(TITLES[stage] ?? 'challenge.new.text4');
}

/** The countdown to the end of a stage. */
export function clockOf(cup: ChallengeTypeEnum, stage: Stage, isOpen: boolean): Clock {
  const isNation = cup === ChallengeTypeEnum.CHALLENGE_NATION;
  if (stage === Stage.NONE) {
    return isNation ? Clock.NATION_REMAIN_TIME : Clock.CHALLENGE_REMAIN_TIME;
  }
  if (stage === Stage.TOP_64 && isOpen) {
    return isNation ? Clock.NATION_REMAIN_APPLY_TIME : Clock.CHALLENGE_REMAIN_APPLY_TIME;
  }
  if (isNation && !(stage in Stage)) {
    return Clock.NATION_REMAIN_TIME;
  }
  return isNation ? Clock.NATION_REMAIN_CUP_TIME : Clock.CHALLENGE_REMAIN_CUP_TIME;
}

/** Name of the stage that a player has reached; empty without one. */
export const gradeOf = (grade: Stage): string =>
  grade >= Stage.TOP_64 && grade <= Stage.TOP_1 ? getText(`cup.grade.${grade}`) : '';

/** Whether the seats are shown one by one; else the bracket of the last eight is. */
export const areSeatsShown = (stage: Stage): boolean =>
  stage >= Stage.TOP_64 && stage <= Stage.TOP_16;
