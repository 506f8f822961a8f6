import { Sprite, Toggle, ToggleGroup } from '@/engine';
import { GeneralSoldierInfoUI } from '@/modules/general/arm/GeneralSoldierInfoUI';
import { Heading, INK, ListRow, Note, Part, Stripe, Text } from '@/theme';

const ROW = [194, 72] as const;

/** From the upper left; the defence rates stand below the attack rates. */
const RATES = [
  ['strengthAtkRate', '武攻'],
  ['leaderAtkRate', '统攻'],
  ['intellectAtkRate', '智攻'],
  ['strengthDefRate', '武防'],
  ['leaderDefRate', '统防'],
  ['intellectDefRate', '智防'],
] as const;

const Soldier = ({ name, x }: { name: string; x: number }) => (
  <ListRow name={name} size={ROW} x={x}>
    <Toggle pressScale={1} />
    <node name="checkmark">
      <ListRow name="general_arm_selected" kind="selected" size={ROW} />
      <Note text="出战" align="left" x={-22} y={-16} />
    </node>
    <Part part="ui/kit/cells/4" size={[60, 60]} x={-62} />
    <node name="soldier_icon" size={[54, 54]} x={-62}>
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
    <Heading text="兵种" x={-3} y={130} />
    <node name="selecteNode" y={74}>
      <ToggleGroup check="onSoldierToggle" />
      <Soldier name="soldier1" x={-101} />
      <Soldier name="soldier2" x={99} />
    </node>
    <Note name="descLb" width={384} align="left" lineHeight={26} x={-192} y={10} />
    <node name="infoNode">
      {RATES.map(([name, text], index) => (
        <node name={name} x={-132 + (index % 3) * 132} y={-32 - Math.floor(index / 3) * 32}>
          {index < 3 && <Stripe size={[130, 30]} />}
          <Note text={text} align="left" x={-58} />
          <Text name="value" size={19} align="left" x={-16} />
          <Text name="score" size={19} align="right" x={60} />
        </node>
      ))}
    </node>
  </node>
);
