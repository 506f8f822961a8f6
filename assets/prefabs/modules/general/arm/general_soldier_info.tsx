import { Sprite, Toggle, ToggleGroup } from '@/engine';
import { GeneralSoldierInfoUI } from '@/modules/general/arm/GeneralSoldierInfoUI';
import { RateRows } from '@/modules/general/arm/RateRows';
import { SoldierParade } from '@/modules/general/arm/SoldierParade';
import { StandingSoldier } from '@/modules/general/arm/StandingSoldier';
import { GoldButton, GreenButton, Heading, INK, ListRow, Note, Part, RedDot, Text } from '@/theme';

const ROW = [194, 72] as const;
const BUTTON = [122, 46] as const;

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
    <Note name="descLb" width={384} align="left" lineHeight={26} x={-192} y={14} />
    <node name="infoNode" y={-22}>
      <RateRows width={132} step={32} number="value" grade="score" />
    </node>
    <node name="lowerNode" y={-112}>
      <GreenButton
        small
        name="resetBtn"
        text="重置"
        size={BUTTON}
        x={-132}
        click="_resetClickEvent"
      />
      <GreenButton small name="skinBtn" text="皮肤" size={BUTTON} click="_skinClickEvent" />
      <GoldButton
        small
        name="transferBtn"
        text="转职"
        size={BUTTON}
        x={132}
        click="_transferClickEvent"
      >
        <RedDot name="redpoint" x={54} y={18} active={false} />
      </GoldButton>
      <GoldButton
        small
        name="intensifyBtn"
        text="强化"
        size={BUTTON}
        x={132}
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
