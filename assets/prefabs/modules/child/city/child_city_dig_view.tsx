/*
 * Puts together the digging screen: ground with ten hollows, a panel with the skill shelf at the
 * right and three buttons along the lower edge. The three buttons call the same handler,
 * "_digClickEvent", so their node names are what sets them apart for code. Those names do not
 * follow the order on the screen, which is btn0, btn2, btn1 from left to right. Two of the buttons
 * carry a count of digs left, the third a price.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import { Align, BlockInput } from '@/engine';
import { ChildCityDigPopView } from '@/modules/child/city/ChildCityDigPopView';
import { DigGround } from '@/modules/child/city/DigGround';
import { SkillShelf } from '@/modules/child/city/SkillShelf';
import { GoldButton, GreenButton, Note, Part, Plate, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';

/**
 * Common to the three buttons. Their centres are 310 apart, so a width of 210 leaves gaps of 100.
 */
const SIZE = [210, 58] as const;
/**
 * Only the height is taken from the conversion, so the 0 has no effect. The x values of the
 * buttons are offsets from the middle of the view instead.
 */
const Y = onScreen(0, 688).y;

/** Number of digs left, on the upper edge of a button. */
const Left = () => (
  <>
    <Plate size={[90, 28]} x={60} y={30}>
      <FitAround around="left" room={20} />
    </Plate>
    <Text name="left" size={19} x={60} y={30} />
  </>
);

/** Digs of a governor. The sign says that nothing is buried here, as in the proverb. */
export default (
  <node name="child_city_dig_view" size="full">
    <ChildCityDigPopView />
    <BlockInput />
    <DigGround hollows={10} />
    <Part part="ui/kit/panelPlain" name="panel" size={[288, 400]} {...onScreen(1122, 276)}>
      <Align right={14} />
      <SkillShelf height={264} y={164} />
      <Note text="#6606#" size={20} y={-154} />
    </Part>
    <GoldButton name="btn0" text="#11153#" size={SIZE} click="_digClickEvent" x={-310} y={Y}>
      <Left />
    </GoldButton>
    <GreenButton name="btn2" text="#child.dig.gold#" size={SIZE} click="_digClickEvent" y={Y}>
      <Left />
    </GreenButton>
    <GreenButton
      name="btn1"
      text="#child.dig.force#"
      size={SIZE}
      click="_digClickEvent"
      x={310}
      y={Y}
    >
      <PriceTag x={64} y={30} />
    </GreenButton>
    <node name="headNode" size="full">
      <CommonHead title="#6587#" />
    </node>
  </node>
);
