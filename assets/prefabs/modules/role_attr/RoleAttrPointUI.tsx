import { Button, Picture, type PrefabHandler } from '@/engine';
import { RoleAttrPointItem } from '@/modules/role_attr/RoleAttrPointItem';
import { RoleAttrPointView } from '@/modules/role_attr/RoleAttrPointView';
import {
  CellSelection,
  Divider,
  GreenButton,
  Note,
  Part,
  Rich,
  RoundButton,
  Text,
  Title,
} from '@/theme';

const ITEMS = [0, 1, 2, 3].map((index) => `attr_item_${index}`);

function SkillCard({ name, x }: { name: string; x: number }) {
  return (
    <Part part="ui/kit/panelPlain" name={name} size={[278, 384]} x={x} y={22}>
      <RoleAttrPointItem />
      <Part part="ui/kit/tipGlow" size={[266, 118]} y={127} color={0xb8382a} />
      <node name="border" y={108} active={false}>
        <CellSelection name="line" size={112} />
        <Part part="ui/kit/goldTag" size={[68, 26]} y={60}>
          <Text text="使用中" size={16} color={0x5a2d10} />
        </Part>
      </node>
      <node name="icon" size={[104, 104]} y={108}>
        <Picture sizing="custom" />
      </node>
      <Part part="ui/kit/padlock" name="lock" x={44} y={66} active={false} />
      <Text name="name" size={26} y={28} />
      <Rich name="point_count" size={20} y={-6} />
      <Divider width={220} y={-30} />
      <Note name="desc" width={246} lineHeight={28} y={-54} />
      <Rich name="gain" size={20} y={-90} />
      <GreenButton name="add_btn" text="加点" size={[150, 54]} y={-142} active={false} />
    </Part>
  );
}

interface LockProps {
  name: string;
  text: string;
  x: number;
  click: PrefabHandler;
}

/** Spares one skill when the others are reset. */
function Lock({ name, text, x, click }: LockProps) {
  return (
    <node name={name} size={[160, 40]} x={x} y={-226} active={false}>
      <Part part="ui/kit/checkBox" x={-60} />
      <Part part="ui/kit/tick" name="flag" x={-60} y={2} />
      <Text text={text} align="left" x={-36} />
      <Button click={click} />
    </node>
  );
}

export default (
  <node name="RoleAttrPointUI" size={[1224, 568]}>
    <RoleAttrPointView _items={ITEMS.map((name) => `container/${name}`)} />
    <node name="container">
      <Title name="title" size={36} align="left" x={-586} y={246} />
      <Rich name="left_point" size={24} align="right" x={586} y={246} />
      {ITEMS.map((name, index) => (
        <SkillCard name={name} x={-444 + index * 296} />
      ))}
      <Note name="desc" size={20} align="left" lineHeight={30} x={-580} y={-226} />
    </node>
    <RoundButton
      name="tipBtn"
      icon="help"
      radius={22}
      x={-470}
      y={246}
      active={false}
      click="onTip"
    />
    <Lock name="friendLock" text="保留红颜" x={60} click="onLockFriend" />
    <Lock name="childLock" text="保留子嗣" x={236} click="onLockChildren" />
    <GreenButton
      name="resetBtn"
      text="重置"
      size={[230, 58]}
      x={468}
      y={-226}
      interactable={false}
      click="onResetBtn"
    />
  </node>
);
