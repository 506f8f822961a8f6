/*
 * Builds a page with four skill cards in two rows and a strip at the foot for the title, the
 * points, the locks and the reset button. RoleAttrPointView gets the paths of the cards, while
 * each card carries a RoleAttrPointItem of its own. Cards and foot are placed in page coordinates
 * through onPage, whose result is spread as props. Add buttons, locks and the tip start inactive
 * and the reset button cannot be pressed, so code has to enable them.
 */
import { onPage } from '@/core/common/onPage';
import { Button, Picture, type PrefabHandler } from '@/engine';
import { RoleAttrPointItem } from '@/modules/role_attr/RoleAttrPointItem';
import { RoleAttrPointView } from '@/modules/role_attr/RoleAttrPointView';
import {
  Bar,
  GoldButton,
  GreenButton,
  Note,
  Part,
  PictureFrame,
  Rich,
  RoundButton,
  Text,
  Title,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';

const SCENE = 'ui/scenes/lord_skills/';
/**
 * Names of the four cards, used twice: as they stand for the nodes, and as paths such as
 * container/attr_item_0 for the view. The cards therefore have to stay direct children of
 * container.
 */
const ITEMS = [0, 1, 2, 3].map((index) => `attr_item_${index}`);

/** A skill with the disc that one of the lord's hands holds up. */
function SkillCard({ name, index }: { name: string; index: number }) {
  // Even indexes go left of 640 and odd ones right: index 0 gives 640 - 408 = 232, index 1 gives
  // 1048. The disc takes the opposite sign, so it hangs on the card's inner edge, 192 from its
  // middle.
  const side = index % 2 ? 1 : -1;
  // Start of the texts, chosen to clear the disc. On a right card the icon reaches -192 + 52 =
  // -140, so texts start at -124; on a left card they start at -178 and the heading ends at 128,
  // short of the icon at 140.
  const left = side < 0 ? -178 : -124;
  return (
    <Well name={name} size={[384, 172]} {...onPage(640 + side * 408, index < 2 ? 242 : 428)}>
      <RoleAttrPointItem />
      <Part part="ui/kit/heading" size={[312, 44]} x={left + 150} y={54} />
      <Title name="name" size={34} align="left" x={left + 8} y={55} />
      <Rich name="point_count" size={20} align="right" x={left + 306} y={54} />
      <Note name="desc" size={20} align="left" width={300} shrink x={left} y={14} />
      <node name="now" x={left} y={-46}>
        <Rich name="gain" size={23} align="left" />
        <Part part="ui/kit/arrow" name="arrow" scale={0.45} active={false} />
      </node>
      <GoldButton
        small
        name="add_btn"
        text="加点"
        size={[88, 50]}
        x={left + 262}
        y={-46}
        active={false}
      />
      <node name="disc" x={-side * 192} y={8}>
        <Pic name="border" path={`${SCENE}ring`} size={[160, 160]} active={false} />
        <node name="icon" size={[104, 104]}>
          <Picture sizing="custom" />
        </node>
        <Part part="ui/kit/padlock" name="lock" active={false} />
        <Part part="ui/kit/goldTag" name="in_use" size={[80, 28]} y={-50} active={false}>
          <Text text="使用中" size={19} color={0x5a2d10} />
        </Part>
      </node>
    </Well>
  );
}

interface LockProps {
  name: string;
  text: string;
  /**
   * A page coordinate, unlike the offsets of the children. Locks at 782 and 914 are 126 wide,
   * which leaves 6 between them.
   */
  x: number;
  /**
   * Belongs to the whole node, so a press on the caption counts as much as one on the box.
   */
  click: PrefabHandler;
}

/** Spares one skill when the others are reset. */
function Lock({ name, text, x, click }: LockProps) {
  return (
    <node name={name} size={[126, 56]} {...onPage(x, 642)} active={false}>
      <Part part="ui/kit/checkBox" x={-47} />
      <Part part="ui/kit/tick" name="flag" x={-47} y={2} />
      <Text text={text} align="left" x={-27} />
      <Button click={click} />
    </node>
  );
}

/** Page of the lord's skills, each held by a hand of his many-armed figure. */
export default (
  <node name="RoleAttrPointUI" size={[1224, 568]}>
    <RoleAttrPointView _items={ITEMS.map((name) => `container/${name}`)} />
    <PictureFrame size={[1240, 584]} picture={`${SCENE}lord`} />
    <Part part="ui/kit/panelPlain" size={[1200, 84]} {...onPage(640, 642)} />
    <node name="container">
      {ITEMS.map((name, index) => (
        <SkillCard name={name} index={index} />
      ))}
      <Title name="title" size={32} align="left" {...onPage(64, 642)} />
      <Note name="desc" size={20} align="left" lineHeight={28} {...onPage(146, 642)} />
      <Rich name="left_point" size={26} {...onPage(590, 628)} />
      <Bar name="spent" width={230} {...onPage(590, 661)} />
    </node>
    <RoundButton
      name="tipBtn"
      icon="help"
      radius={22}
      {...onPage(760, 642)}
      active={false}
      click="onTip"
    />
    <Lock name="friendLock" text="保留红颜" x={782} click="onLockFriend" />
    <Lock name="childLock" text="保留子嗣" x={914} click="onLockChildren" />
    <GreenButton
      name="resetBtn"
      text="重置"
      size={[224, 56]}
      {...onPage(1106, 642)}
      interactable={false}
      click="onResetBtn"
    />
  </node>
);
