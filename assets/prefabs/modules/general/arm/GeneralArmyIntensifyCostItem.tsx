/*
 * One cell of a cost list: a framed icon on the left, a name with a line of amounts beside it, and
 * a button that calls onWay. Icon and texts are blank here and get their contents at run time.
 */
import { Layout, Sprite } from '@/engine';
import { GeneralArmyIntensifyCostItem } from '@/modules/general/arm/GeneralArmyIntensifyCostItem';
import { GreenButton, ON_PAPER, Part, Text } from '@/theme';

/**
 * The layout node is anchored at its left edge on x -62, the same x as the name, so the two counts
 * start right below the name however wide they become.
 */
export default (
  <node name="GeneralArmyIntensifyCostItem" size={[300, 84]}>
    <GeneralArmyIntensifyCostItem />
    <Part part="ui/kit/cells/5" name="bgSp" size={[72, 72]} x={-108} />
    <node name="iconSp" size={[62, 62]} x={-108}>
      <Sprite sizing="custom" />
    </node>
    <Text name="nameLb" size={20} align="left" x={-62} y={17} {...ON_PAPER} />
    <node name="layout" size={[0, 30]} anchor={[0, 0.5]} x={-62} y={-15}>
      <Layout type="horizontal" fits />
      <Text name="countLb" size={22} {...ON_PAPER} />
      <Text name="countLb2" size={22} {...ON_PAPER} />
    </node>
    <GreenButton small name="btnGetWay" text="获取" size={[76, 44]} x={104} click="onWay" />
  </node>
);
