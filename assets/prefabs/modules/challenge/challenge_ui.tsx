/*
 * Sets up `CupWindow` for the `CHALLENGE_CUP` contest under its own title.
 */
import { ChallengeTypeEnum } from '@/core/enum/ChallengeEnum';
import { CupWindow } from '@/modules/challenge/CupWindow';

export default (
  <CupWindow name="challenge_ui" title="#cup.title#" cup={ChallengeTypeEnum.CHALLENGE_CUP} />
);
