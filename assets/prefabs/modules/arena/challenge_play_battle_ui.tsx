/*
 * Stage for a duel between two generals, with a panel of name, blood and general for each side,
 * the round above and the buttons below. Both the panels and the fighters come from one component
 * per kind, which takes the side as a flag and mirrors itself. The backdrop is the land of the
 * arena screen enlarged 1.15 times, from 1600 by 900 to 1840 by 1035. Skip stands in the middle at
 * 640, while the buttons to repeat and to share stand 100 to either side of it.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { ChallengePlayBattle } from '@/modules/arena/duel/ChallengePlayBattle';
import { ChallengePlayer } from '@/modules/arena/duel/ChallengePlayer';
import { ChallengePlayerResult } from '@/modules/arena/duel/ChallengePlayerResult';
import { DuelFigure } from '@/modules/arena/duel/DuelFigure';
import { DuelistPanel, FULL_BAR } from '@/modules/arena/duel/DuelistPanel';
import { ShareDuelPanel } from '@/modules/arena/ShareDuelPanel';
import { Standing } from '@/modules/arena/Standing';
import {
  BarText,
  CloseButton,
  GoldButton,
  GreenButton,
  INK,
  Part,
  Plate,
  Text,
  Title,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Shared by the panel and the fighter, so that both choose their side in the same way.
 */
interface SideProps {
  /**
   * Left out, it means the left side.
   */
  isRight?: boolean;
}

/** Panel of a side, whose positions count from the outer edge. */
const SidePanel = ({ isRight = false }: SideProps) => {
  // Sign for mirroring: a negative multiple lies towards the outer edge of the screen, a positive
  // one towards the middle. The panels are centred at 640 - 378 = 262 and 640 + 378 = 1018, and
  // the avatar lies at -152 on the left and 152 on the right.
  const out = isRight ? -1 : 1;
  // Texts are held at their outer end, so a longer name grows towards the middle of the screen and
  // away from the avatar.
  const align = isRight ? 'right' : 'left';
  // The bars hang by their outer end as well. A bar that gets narrower keeps that end beside the
  // avatar and loses length at the inner one.
  const anchor = [isRight ? 1 : 0, 0.5] as const;
  // Completes the path of the bar's picture, so it has to be the name of a face under barFaces.
  const colour = isRight ? 'red' : 'blue';
  // Trail and blood start with the same place and size, and the blood comes later, so it covers
  // the trail until the two differ in width. The well and the text are centred, unlike the bars,
  // hence FULL_BAR / 2 - 94 for their middle; the well is 6 longer, which shows 3 at either end.
  return (
    <Plate
      name={isRight ? 'right_player' : 'left_player'}
      size={[420, 116]}
      {...onScreen(640 - out * 378, 74)}
    >
      <DuelistPanel />
      <Part part={`ui/kit/cells/${isRight ? 5 : 2}`} size={[92, 92]} x={-152 * out} />
      <node name="avatar" size={[80, 80]} x={-152 * out}>
        <Sprite sizing="custom" />
      </node>
      <Text name="name" size={24} align={align} width={294} shrink x={-94 * out} y={32} />
      <Part part="ui/kit/barWell" size={[FULL_BAR + 6, 24]} x={(FULL_BAR / 2 - 94) * out} y={1} />
      <Part
        part="ui/kit/barFaces/gold"
        name="trail"
        size={[FULL_BAR, 18]}
        anchor={anchor}
        x={-94 * out}
        y={1}
      />
      <Part
        part={`ui/kit/barFaces/${colour}`}
        name="blood"
        size={[FULL_BAR, 18]}
        anchor={anchor}
        x={-94 * out}
        y={1}
      />
      <BarText name="blood_text" x={(FULL_BAR / 2 - 94) * out} y={1} />
      <Text
        name="general"
        size={20}
        color={INK.sand}
        align={align}
        width={258}
        shrink
        x={-94 * out}
        y={-31}
      />
    </Plate>
  );
};

/** Duelist, positioned by his chest; the right one is mirrored, except for his numbers. */
const Fighter = ({ isRight = false }: SideProps) => (
  <node
    name={isRight ? 'right' : 'left'}
    size={[220, 400]}
    x={isRight ? 360 : -360}
    scale={[isRight ? -1 : 1, 1]}
  >
    <ChallengePlayer />
    <MultipleEffect />
    <node name="ground" y={-228} scale={0.9}>
      <Standing name="figure">
        <DuelFigure />
        <Wave of="scaleY" />
      </Standing>
    </node>
    <Text
      name="blood"
      size={46}
      color={INK.loss}
      outline={6}
      outlineColor={0x3a0a06}
      scale={[isRight ? -1 : 1, 1]}
    />
  </node>
);

/** Two generals on the stage of the arena, seen from near by. */
export default (
  <node name="challenge_play_battle_ui" size="full">
    <ChallengePlayBattle />
    <BlockInput />
    <Pic path="ui/scenes/arena/land" name="land" size={[1840, 1035]} x={-57} />
    <node name="container">
      <node name="battleground" y={-10}>
        <Fighter />
        <Fighter isRight />
      </node>
      <SidePanel />
      <SidePanel isRight />
      <Part part="ui/kit/titlePlaque" size={[210, 60]} {...onScreen(640, 60)} />
      <Text text="#duel.round#" size={24} color={INK.heading} {...onScreen(580, 60)} />
      <Title name="round" text="1" size={40} {...onScreen(622, 59)} />
      <Text text="#duel.round.end#" size={24} color={INK.heading} {...onScreen(680, 60)} />
      <node name="result_effect" y={-126}>
        <ChallengePlayerResult />
        <MultipleEffect />
      </node>
      <GreenButton name="result_btn" text="#duel.skip#" click="onResult" {...onScreen(640, 664)} />
      <GreenButton name="again_btn" text="#duel.again#" click="onAgain" {...onScreen(540, 664)} />
      <GoldButton name="send_to_chat" text="#2031#" click="onSendToChat" {...onScreen(740, 664)} />
      <CloseButton name="close_btn" click="onClose" {...onScreen(1246, 36)} />
    </node>
    <ShareDuelPanel title="#2031#" />
  </node>
);
