/*
 * Sets up the same `CupWindow` for `CHALLENGE_NATION`, with the nation title.
 */
import { ChallengeTypeEnum } from '@/core/enum/ChallengeEnum';
import { CupWindow } from '@/modules/challenge/CupWindow';

export default (
  <CupWindow
    name="king_challenge_ui"
    title="#cup.title.nation#"
    cup={ChallengeTypeEnum.CHALLENGE_NATION}
  />
);
