/*
 * Overlay for a duel between two fighters, with a clash sign, a call to fight, name plates, a
 * countdown and the button that takes up the challenge. It is placed inside the battle view, whose
 * coordinates it shares through onScreen.
 */
import { onScreen } from '@/core/common/onScreen';
import { CorpBattleChallengeView } from '@/modules/crops/battle/CorpBattleChallengeView';
import { ON_PAPER, Part, Plate, Pulse, RedButton, Text, Title, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

const SCENE = 'ui/scenes/corps_battle/';
/**
 * Shared by both fighters. The const assertion keeps it a pair instead of a plain number array.
 */
const SIZE = [320, 270] as const;

/**
 * The fighters stand 118 units left and right of x 640, anchored at the feet so that the scaleY
 * wave leaves the ground line still. Number() is needed because the mixed pairs type x as string
 * or number.
 */
export default (
  <node name="corp_challenge_ui" size="full">
    <CorpBattleChallengeView />
    {[
      ['attacker', 522],
      ['defender', 758],
    ].map(([name, x]) => (
      <Pic name={`${name}`} path="" size={SIZE} anchor={[0.5, 0]} {...onScreen(Number(x), 442)}>
        <Wave of="scaleY" every={3} />
      </Pic>
    ))}
    <Pic name="clash" path={`${SCENE}clash`} size={[150, 150]} {...onScreen(640, 208)}>
      <Pulse />
    </Pic>
    <node name="call">
      <Part part="ui/kit/speechBubble" size={[188, 62]} {...onScreen(640, 158)} />
      <Text text="#corp.battle.duel.call#" {...ON_PAPER} {...onScreen(640, 151)} />
    </node>
    <Plate name="left" size={[116, 30]} {...onScreen(516, 446)}>
      <Text name="label" size={19} width={104} shrink />
    </Plate>
    <Plate name="right" size={[116, 30]} {...onScreen(764, 446)}>
      <Text name="label" size={19} width={104} shrink />
    </Plate>
    <Title name="time_down" size={34} {...onScreen(640, 446)} />
    <RedButton
      name="ok"
      text="#corp.battle.duel#"
      size={[176, 58]}
      click="onTakeUp"
      {...onScreen(640, 496)}
    />
  </node>
);
