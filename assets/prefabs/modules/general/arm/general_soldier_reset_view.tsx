/*
 * Compares the present pair of soldiers on the left with the pair on offer on the right, each with
 * a description and rates. Before there is an offer, two dark figures and a hint can fill the
 * right side. The reset button calls _resetClickEvent and the replace button _replaceClickEvent,
 * while locks above the left pair report through onLockToggle. Both sides come from one component,
 * so a change to Pair affects both.
 */
import { BlockInput, Picture, Toggle, ToggleGroup } from '@/engine';
import { GeneralSoldierResetPopView } from '@/modules/general/arm/GeneralSoldierResetPopView';
import { MusterGround } from '@/modules/general/arm/MusterGround';
import { RateRows } from '@/modules/general/arm/RateRows';
import { SoldierPair } from '@/modules/general/arm/SoldierPair';
import { StandingSoldier } from '@/modules/general/arm/StandingSoldier';
import {
  GoldButton,
  GreenButton,
  HeadBar,
  INK,
  ON_PAPER,
  Paper,
  Part,
  Plate,
  RedButton,
  Rich,
  Text,
  Title,
} from '@/theme';

/**
 * One size for the three buttons along the bottom, which stand at -318, 0 and 318, in line with
 * the two pairs and the arrow between them.
 */
const BUTTON = [190, 58] as const;
/** Colour of soldiers that have not been offered yet. */
const SHADE = 0x1c2a2c;

/**
 * The checkmark with the chosen floor is drawn before the figure, so the soldier stands on it
 * instead of being covered. The figure is hidden until there is a soldier to show; plate and name
 * stay in place.
 */
const Soldier = ({ name, x }: { name: string; x: number }) => (
  <node name={name} size={[240, 300]} x={x}>
    <Toggle pressScale={1} />
    <node name="checkmark">
      <node size={[226, 82]} y={-118}>
        <Picture sizing="custom" path="ui/scenes/drill/floor/chosen" />
      </node>
    </node>
    <StandingSoldier name="iconSp" y={-112} scale={0.74} active={false} />
    <Plate size={[172, 36]} y={-134} />
    <Text name="name" size={22} color={INK.gold} width={160} shrink y={-134} />
  </node>
);

/**
 * The name does more than label the node: left starts with its soldiers and rates shown and gets
 * the locks, while right has the same nodes switched off and no lockTc at all. Code that handles
 * both sides has to allow for that. Each lock stands 86 to the right of its soldier, -130 + 86 =
 * -44 and 130 + 86 = 216. The lock group has allowNone, since having nothing locked is a normal
 * state.
 */
const Pair = ({ name, title, x }: { name: string; title: string; x: number }) => (
  <node name={name} x={x}>
    <SoldierPair />
    <Part part="ui/kit/toastBand" size={[300, 46]} y={262} />
    <Title text={title} size={30} y={262} />
    <node name="soldier" y={86} active={name === 'left'}>
      <ToggleGroup check="onSoldier" />
      <Soldier name="soldier1" x={-130} />
      <Soldier name="soldier2" x={130} />
    </node>
    <Paper size={[572, 152]} y={-156} />
    <Rich
      name="desc"
      color={INK.paper}
      width={530}
      align="left"
      lineHeight={26}
      x={-266}
      y={-108}
    />
    <node name="property" y={-156} active={name === 'left'}>
      <RateRows part="ui/kit/plate" width={184} step={38} number="score" grade="value" />
    </node>
    {name === 'left' && (
      <node name="lockTc" y={190}>
        <ToggleGroup allowNone />
        <Lock slot={1} x={-44} />
        <Lock slot={2} x={216} />
      </node>
    )}
  </node>
);

/**
 * Pair uses this constant before it is declared, which works because Pair is first rendered by the
 * tree below. The slot counts from 1, like soldier1 and soldier2, and is passed to onLockToggle.
 * At first the faint padlock for the open state is shown and the full one is hidden.
 */
const Lock = ({ slot, x }: { slot: number; x: number }) => (
  <Part part="ui/kit/rounds/dark" name={`toggle${slot}`} size={[52, 52]} x={x}>
    <Toggle check={`onLockToggle:${slot}`} />
    <Part part="ui/kit/padlock" name="spLock" active={false} />
    <Part part="ui/kit/padlock" name="spUnLock" opacity={90} />
  </Part>
);

/**
 * The hint's figures must cover the places of the right pair's soldiers. Both use x ±130 around
 * 318 and scale 0.74, and their heights agree: 90 - 116 = -26 here, and 86 - 112 = -26 inside
 * Pair. If one side is moved, the other has to follow, or the figures will jump when the offer
 * appears.
 */
export default (
  <node name="general_soldier_reset_view" size="full">
    <GeneralSoldierResetPopView />
    <BlockInput />
    <MusterGround />
    <Pair name="left" title="当前兵种" x={-318} />
    <Pair name="right" title="可换兵种" x={318} />
    <node name="hint" x={318} y={90} active={false}>
      {[1, 2].map((place) => (
        <StandingSoldier
          name={`newcomer${place}`}
          color={SHADE}
          opacity={150}
          scale={0.74}
          x={place === 1 ? -130 : 130}
          y={-116}
        />
      ))}
      <Text text="重置之后，新兵在此列队" {...ON_PAPER} size={24} y={-246} />
    </node>
    <Part part="ui/kit/arrow" y={70} />
    <GreenButton
      name="btnSkin"
      text="战装"
      size={BUTTON}
      x={-318}
      y={-296}
      click="_skinClickEvent"
    />
    <RedButton name="resetBtn" text="重置" size={BUTTON} y={-296} click="_resetClickEvent" />
    <GoldButton
      name="replaceBtn"
      text="替换"
      size={BUTTON}
      x={318}
      y={-296}
      click="_replaceClickEvent"
    />
    <HeadBar title="重置" close="backBtn" onClose="disposeSelf" y={330} />
  </node>
);
