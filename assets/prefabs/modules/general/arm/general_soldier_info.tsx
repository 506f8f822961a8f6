/*
 * The panel about a general's soldiers: two kinds to choose from, a description with rates, and a
 * row of buttons for resetting, skins, command and transfer. Choosing a soldier goes through the
 * toggle group to onSoldierToggle, while the buttons call handlers of their own. An elite force
 * has a second layout, commandNode, that takes over the lower part of the same space. Escort and
 * parade figures stand outside the panel to its left and start hidden.
 */
import { Button, Sprite, Toggle, ToggleGroup } from '@/engine';
import { CommandedForce } from '@/modules/command/CommandedForce';
import { SkillFrame } from '@/modules/command/SkillFrame';
import { GeneralSoldierInfoUI } from '@/modules/general/arm/GeneralSoldierInfoUI';
import { RateRows } from '@/modules/general/arm/RateRows';
import { SoldierParade } from '@/modules/general/arm/SoldierParade';
import { StandingSoldier } from '@/modules/general/arm/StandingSoldier';
import {
  GoldButton,
  GreenButton,
  Heading,
  INK,
  ListRow,
  Note,
  Part,
  Plate,
  RedDot,
  Text,
} from '@/theme';

/**
 * Used for the row and for its selected look, which has to cover the row exactly.
 */
const ROW = [194, 72] as const;
/**
 * Supplies both the names given to CommandedForce and the SkillFrame nodes themselves, so the two
 * cannot drift apart. Slot 2 yields spSkillFrame2 at x 50 + 2 * 60 = 170 and the click onSkill:2.
 */
const SLOTS = [0, 1, 2];

/** Buttons side by side, over the width of the panel. */
const place = (index: number, count: number) =>
  ({ size: [392 / count - 6, 46], x: (index - (count - 1) / 2) * (392 / count) }) as const;

/**
 * The checkmark node holds the whole selected look together with its note. It comes before the
 * icon and the name, so these stay visible on top when the row is selected; placed last, it would
 * hide them.
 */
const Soldier = ({ name, x }: { name: string; x: number }) => (
  <ListRow name={name} size={ROW} x={x}>
    <Toggle pressScale={1} />
    <node name="checkmark">
      <ListRow name="general_arm_selected" kind="selected" size={ROW} />
      <Note text="出战" align="left" x={-22} y={-16} />
    </node>
    <Part part="ui/kit/cells/4" size={[64, 64]} x={-60} />
    <node name="soldier_icon" size={[58, 58]} x={-60}>
      <Sprite sizing="custom" />
    </node>
    <Text
      name="soldier_name"
      size={21}
      width={112}
      shrink
      align="left"
      color={INK.gold}
      x={-22}
      y={11}
    />
  </ListRow>
);

/** Elite force of the general, which replaces the description and the buttons. */
const Force = ({ name }: { name: string }) => (
  <node name={name} active={false}>
    <CommandedForce _skillFrames={SLOTS.map((slot) => `spSkillFrame${slot}`)} />
    <Part part="ui/kit/cells/5" size={[52, 52]} x={-170} y={10} />
    <node name="spIcon" size={[46, 46]} x={-170} y={10}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lbName" color={INK.gold} width={120} shrink align="left" x={-136} y={10} />
    {SLOTS.map((slot) => (
      <SkillFrame name={`spSkillFrame${slot}`} size={52} x={50 + slot * 60} y={10}>
        <Button click={`onSkill:${slot}`} />
      </SkillFrame>
    ))}
    <GreenButton small name="goBtn" text="军府" {...place(0, 3)} y={-116} click="onGo" />
    <GreenButton small name="downBtn" text="卸任" {...place(1, 3)} y={-116} click="onLeave" />
    <GoldButton small name="selectBtn" text="换部队" {...place(2, 3)} y={-116} click="onChange" />
  </node>
);

/**
 * The buttons get their width and x from place: with four, index 0 is 392 / 4 - 6 = 92 wide at
 * -1.5 * 98 = -147, and index 3 stands at 147. transferBtn and intensifyBtn both take index 3, and
 * the second starts hidden, so one must be switched off when the other is shown. SoldierParade
 * finds its figures by the names first and second, which have to match the nodes beside it. The
 * two soldier rows are 200 apart and 194 wide, leaving a gap of 6.
 */
export default (
  <node name="general_soldier_info" size={[400, 300]}>
    <GeneralSoldierInfoUI />
    <StandingSoldier name="escort" x={-304} y={-152} scale={0.53} active={false} />
    <Heading text="兵种" x={-3} y={130} />
    <Text name="nameLb" size={20} color={INK.gold} align="right" x={186} y={130} />
    <node name="selecteNode" y={74}>
      <ToggleGroup check="onSoldierToggle" />
      <Soldier name="soldier1" x={-101} />
      <Soldier name="soldier2" x={99} />
    </node>
    <Note name="descLb" width={384} align="left" lineHeight={26} x={-192} y={10} />
    <node name="infoNode" y={-34}>
      <RateRows width={132} step={32} number="value" grade="score" />
    </node>
    <Force name="commandNode" />
    <node name="lowerNode" y={-119}>
      <GreenButton small name="resetBtn" text="重置" {...place(0, 4)} click="_resetClickEvent" />
      <GreenButton small name="skinBtn" text="战装" {...place(1, 4)} click="_skinClickEvent" />
      <GreenButton small name="commandBtn" text="统兵" {...place(2, 4)} click="_commandClickEvent">
        <Plate name="tipNode" size={[74, 24]} y={27}>
          <Note text="240级" size={16} />
        </Plate>
      </GreenButton>
      <GoldButton small name="transferBtn" text="转职" {...place(3, 4)} click="_transferClickEvent">
        <RedDot name="redpoint" x={42} y={18} active={false} />
        <Plate name="ageNode" size={[74, 24]} y={27} active={false}>
          <Note name="age" size={16} />
        </Plate>
      </GoldButton>
      <GoldButton
        small
        name="intensifyBtn"
        text="强化"
        {...place(3, 4)}
        click="_intensifyClickEvent"
        active={false}
      />
    </node>
    <node name="parade" x={-588} y={-120} active={false}>
      <SoldierParade _figures={['first', 'second']} />
      <StandingSoldier name="first" x={-120} />
      <StandingSoldier name="second" x={110} />
    </node>
  </node>
);
