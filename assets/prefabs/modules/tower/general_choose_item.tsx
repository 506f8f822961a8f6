/*
 * Card for one general with a quality frame and icon, a layer text, a done stamp, and the name and
 * soul below. A tap anywhere on it goes to onTap.
 */
import { Button, Sprite } from '@/engine';
import { TowerGeneralChooseItem } from '@/modules/tower/recruit/TowerGeneralChooseItem';
import { INK, Part, Stamp, Text } from '@/theme';

/**
 * Both backgrounds start active at the same size, and achieve_bg covers the other until it is
 * hidden. The border comes last, so that a selection is drawn over the whole card. A pressScale of
 * 1 keeps the size when pressed.
 */
export default (
  <node name="general_choose_item" size={[196, 172]}>
    <TowerGeneralChooseItem />
    <Button click="onTap" pressScale={1} />
    <Part part="ui/kit/listRow" name="not_achieve_bg" size={[196, 172]} />
    <Part part="ui/kit/listRowOwn" name="achieve_bg" size={[196, 172]} />
    <Part part="ui/kit/cells/1" name="quality" size={[94, 94]} x={-44} y={28} />
    <node name="icon" size={[82, 82]} x={-44} y={28}>
      <Sprite sizing="custom" />
    </node>
    <Text name="layer" size={20} color={INK.sand} width={88} shrink x={50} y={52} />
    <Stamp name="achieve_icon" text="#tower.generalChoose.done#" size={[82, 36]} x={50} y={8} />
    <Text name="name" size={22} width={180} shrink outline={3} y={-36} />
    <Text name="soul" size={20} color={INK.gold} width={180} shrink y={-64} />
    <Part part="ui/kit/cellSelected" name="border" size={[196, 172]} active={false} />
  </node>
);
