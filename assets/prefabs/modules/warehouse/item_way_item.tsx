/*
 * Lays out one way of getting an item, in three alternative forms that share a single button. All
 * three forms start hidden, and ItemWayItem on the root has the nodes to choose from. The button
 * calls _onGoBtn whichever form is shown.
 */
import { Picture } from '@/engine';
import { ItemWayItem } from '@/modules/warehouse/ItemWayItem';
import { INK, ListRow, Note, RedButton, Rich, Text } from '@/theme';
import { ButtonText } from '@/theme/ButtonText';

/**
 * The row is 536 wide, so its left edge is at -268 and this line lies 18 inside it. Texts of each
 * form are set off from here.
 */
const LEFT = -250;

/**
 * "name" occurs in two forms and "left" in two, so look them up through their parent, not by bare
 * name. The elite form spreads from y 42 down to -50 and needs more height than the 84 given here.
 */
export default (
  <ListRow name="item_way_item" size={[536, 84]}>
    <ItemWayItem />
    <node name="singleNode" active={false}>
      <Text name="name" size={23} color={INK.gold} align="left" x={LEFT + 16} />
      <Note name="price" size={20} align="right" x={118} />
    </node>
    <node name="battleNode" active={false}>
      <Rich name="npcLabel" size={23} color={INK.gold} align="left" x={LEFT + 16} y={17} />
      <Note name="itemName" size={20} align="right" width={170} shrink x={118} y={17} />
      <Note name="campaignName" size={20} align="left" width={250} shrink x={LEFT + 16} y={-18} />
      <Note name="left" size={20} align="right" x={118} y={-18} />
    </node>
    <node name="eliteNode" active={false}>
      <node name="spIcon" size={[76, 76]} x={LEFT + 46}>
        <Picture sizing="custom" />
      </node>
      <Text name="name" size={23} align="left" x={LEFT + 100} y={42} />
      <Text name="chapter" size={20} color={INK.gold} align="left" x={LEFT + 100} y={12} />
      <Note name="left" size={20} align="left" x={LEFT + 100} y={-16} />
      <Note name="gains" size={20} align="left" width={508} shrink x={LEFT - 2} y={-50} />
    </node>
    <RedButton small name="go_btn" size={[116, 50]} click="_onGoBtn" x={194}>
      <node name="Background">
        <node name="label" y={1}>
          <ButtonText face="red" fontSize={22} maxWidth={92} shrink />
        </node>
      </node>
    </RedButton>
  </ListRow>
);
