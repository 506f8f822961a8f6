/*
 * Composes the hunting screen, which has two faces in one place: four cards to choose a hunt, and
 * the field where it is played. The field starts inactive, as does the notice that the attempts
 * are used up, while the cards start visible. `HuntingUI` at the root receives the cards by path
 * and the prefab for choosing a general; `HuntingGameLogic` in the field receives the prefabs of
 * the animal and the arrow. The bars with the arrows, the hunter and the gains lie outside the
 * field, so they don't depend on its being active.
 */
import { Speaker } from '@/core/common/Speaker';
import { Align, BlockInput, Button, Sprite } from '@/engine';
import { HuntingBow } from '@/modules/hunting/HuntingBow';
import { type Feat, HuntingFeats } from '@/modules/hunting/HuntingFeats';
import { HuntingGameLogic } from '@/modules/hunting/HuntingGameLogic';
import { HuntingUI } from '@/modules/hunting/HuntingUI';
import { HuntStart } from '@/modules/hunting/HuntStart';
import {
  CloseButton,
  EmptyCell,
  GreatLetters,
  Note,
  ON_PAPER,
  Panel,
  Part,
  SpeechBubble,
  Text,
  Title,
  Value,
} from '@/theme';
import { ButtonText } from '@/theme/ButtonText';
import { Pic } from '@/theme/Pic';
import choose from '../arena/arena_choose_general_ui';
import animal from './HuntingAnimalItem';
import arrow from './HuntingShootAni';

const SCENE = 'ui/scenes/hunting';

/** Kinds of hunt: name, animal on the card and its size, and quality of the background. */
const HUNTS = [
  ['普通狩猎', 'deer', 0.62, 3],
  ['黄金狩猎', 'boar', 0.8, 4],
  ['双倍狩猎', 'white_deer', 0.62, 6],
  ['三倍狩猎', 'tiger', 0.68, 7],
] as const;
/**
 * Shared by the free and the paid face of a card, which lie exactly over each other.
 */
const BUTTON = [170, 58] as const;

/** Gains of a hunt: name of the label, and kind of goods. */
const GAINS = [
  ['money', 1],
  ['achieve', 3],
  ['order', 14],
] as const;

/**
 * Card for one kind of hunt. The index counts from 0 but the node names from 1, so index 0 is
 * `btn1`. Subtracting 1.5 centres the four cards: they stand at -369, -123, 123 and 369, with a
 * gap of 18 between cards 228 wide. The free and paid faces are only pictures; the one button
 * belongs to the whole card, so a tap anywhere on it counts.
 */
const Start = ({ index }: { index: number }) => {
  // The index must be from 0 to 3; the `!` only quiets the type check, and another index would
  // throw here. The scale sizes the animal's picture from 300 by 250, so the deer at 0.62 becomes
  // 186 by 155.
  const [name, kind, scale, quality] = HUNTS[index]!;
  return (
    <Part
      part="ui/kit/panelPlain"
      name={`btn${index + 1}`}
      size={[228, 316]}
      x={(index - 1.5) * 246}
    >
      <HuntStart />
      <Part part={`ui/kit/cells/${quality}`} size={[196, 164]} y={58} />
      <Pic
        path={`effect/ui/hunting/${kind}/move_0`}
        size={[300 * scale, 250 * scale]}
        y={56 + 14 * scale}
      />
      <Title text={name} size={36} y={-48} />
      <Part part="ui/kit/buttons/gold/main/normal" name="free" size={BUTTON} y={-108}>
        <node y={1}>
          <ButtonText face="gold" fontSize={27} maxWidth={140} text="开始" />
        </node>
      </Part>
      <Part part="ui/kit/buttons/red/main/normal" name="paid" size={BUTTON} y={-108}>
        <Pic path="images/common/icon/res_2" size={[38, 38]} x={-34} />
        <Text name="price" size={26} outline={4} x={20} />
      </Part>
      <Part part="ui/kit/goldTag" name="gate" size={[84, 30]} x={62} y={138}>
        <Text name="label" {...ON_PAPER} />
      </Part>
      <Button />
    </Part>
  );
};

/**
 * Each entry serves as both the name of a node and the end of its text key: `leap` shows
 * `#hunting.leap#`. The type checks the words but not that every `Feat` is listed, so a new one
 * has to be added here too.
 */
const FEATS: readonly Feat[] = ['leap', 'killed', 'two'];

/**
 * The field of play, inactive until a hunt is on. The bow has two pictures of the same size, drawn
 * and loose, and starts drawn. The letters of the feats share one spot and start at opacity 0
 * instead of being inactive, so they are present in the tree from the start, ready for
 * `HuntingFeats` beside them.
 */
const Field = () => (
  <node name="huntingLogicNode" size="full" active={false}>
    <HuntingGameLogic _animalItemPfb={animal} _shootAni={arrow} />
    <node name="bow">
      <HuntingBow />
      <Pic name="drawn" path={`${SCENE}/bow/drawn`} size={[520, 380]} />
      <Pic name="loose" path={`${SCENE}/bow/loose`} size={[520, 380]} active={false} />
    </node>
    <Pic name="aim" path={`${SCENE}/aim`} size={[180, 180]} />
    <node name="hint" y={150}>
      <GreatLetters text="#hunting.hint#" size={44} />
    </node>
    <node name="feats" y={214}>
      <HuntingFeats />
      {FEATS.map((feat) => (
        <GreatLetters name={feat} text={`#hunting.${feat}#`} size={76} opacity={0} />
      ))}
    </node>
  </node>
);

/**
 * Lower left corner: the chosen general, or the invitation to choose one. Both panels have the
 * same size and alignment and both are active in this tree, so which of them shows is not settled
 * here. The speech bubble is aligned at 118 from the bottom, above the panels, which end at 12 +
 * 96 = 108.
 */
const Hunter = () => (
  <>
    <Panel name="generalHead" size={[310, 96]}>
      <Align left={13} bottom={12} />
      <BlockInput />
      <node name="frame" size={[74, 74]} x={-104}>
        <Sprite sizing="custom" />
      </node>
      <node name="icon" size={[65, 65]} x={-104}>
        <Sprite sizing="custom" />
      </node>
      <Text name="name" size={24} align="left" width={104} shrink x={-56} y={20} />
      <Text name="curLv" align="left" x={-56} y={-16} />
      <Note name="nextLv" align="left" x={12} y={-16} />
      <Part part="ui/kit/goldTag" name="huntingHint" size={[84, 30]} x={100} y={24} active={false}>
        <Text text="狩猎中" {...ON_PAPER} />
      </Part>
      <Button />
    </Panel>
    <Panel name="addGeneralBtn" size={[310, 96]}>
      <Align left={13} bottom={12} />
      <EmptyCell size={74} kind="plus" x={-104} />
      <Text text="请一位猎手同去" align="left" x={-56} y={14} />
      <Note text="狩猎可得历练" align="left" x={-56} y={-16} />
      <Button />
    </Panel>
    <node name="speech" size={[300, 92]}>
      <Align left={30} bottom={118} />
      <Speaker />
      <SpeechBubble name="bubble" size={[300, 92]} />
    </node>
  </>
);

/**
 * Lower right corner with the player's goods and the attempts left. The first element of a gain
 * names its label, the second only picks the icon. Columns stand 84 apart, at -124, -40 and 44, so
 * a label may be 80 wide and long numbers shrink instead of running into the next one.
 */
const Gains = () => (
  <Panel name="infoBar" size={[350, 96]}>
    <Align right={13} bottom={12} />
    <BlockInput />
    {GAINS.map(([name, goods], index) => (
      <>
        <Pic
          path={`images/common/icon/res_${goods}`}
          size={[42, 42]}
          x={-124 + index * 84}
          y={15}
        />
        <Value name={name} width={80} shrink x={-124 + index * 84} y={-23} />
      </>
    ))}
    <Note text="剩余次数" x={120} y={20} />
    <Text name="leftTimes" size={28} x={120} y={-16} />
  </Panel>
);

/**
 * The paths in `_starts` follow the nesting below, as in `mainBg/btnLayout/btn1`, so moving or
 * renaming `btnLayout` means changing them as well. The bars come after the field and the cards,
 * so they lie above both.
 */
export default (
  <node name="hunting_view" size="full">
    <HuntingUI
      _generalChoosePfb={choose}
      _starts={HUNTS.map((_, index) => `mainBg/btnLayout/btn${index + 1}`)}
    />
    <BlockInput />
    <node name="mainBg" size="full">
      <Pic name="land" path={`${SCENE}/land`} size={[1600, 900]} />
      <Field />
      <node name="btnLayout" y={-6}>
        {HUNTS.map((_, index) => (
          <Start index={index} />
        ))}
      </node>
      <node name="timesOver" active={false}>
        <Pic path="ui/scenes/won/stroke/red" size={[980, 108]} />
        <GreatLetters text="#dialog.hunting.text15#" size={48} />
      </node>
      <Panel name="leftTopBar" size={[186, 76]}>
        <Align left={16} top={16} />
        <Pic path="ui/sign/箭" size={[56, 56]} x={-52} />
        <Title name="arrowNumLb" text="0" size={46} x={34} />
      </Panel>
      <CloseButton name="btnClose">
        <Align right={12} top={14} />
      </CloseButton>
      <node name="bottomBar" size="full">
        <Hunter />
        <Gains />
      </node>
    </node>
  </node>
);
