/*
 * Lays out the formation screen: a board with nine seats on either side, the lists of generals and
 * formations, and the large fight button with its price. The seats are bare nodes that only mark
 * named positions, while the view receives the prefabs for cells, armies and enemy information.
 * One more army waits in moveSp, which starts inactive.
 */
import { Align, BlockInput, Layer, Picture, Sprite } from '@/engine';
import { GeneralCarrier } from '@/modules/campaign/prefight/GeneralCarrier';
import { PreFightFormationView } from '@/modules/campaign/prefight/PreFightFormationView';
import { PriceInOrders } from '@/modules/campaign/prefight/PriceInOrders';
import { seatAt } from '@/modules/pre_fight/boardSeats';
import {
  CloseButton,
  GreatDisc,
  INK,
  LowerEdge,
  Part,
  Pulse,
  RoundButton,
  Text,
  Title,
} from '@/theme';
import army from '../pre_fight/formation_army';
import cell from '../pre_fight/formation_cell';
import enemyInfo from '../pre_fight/formation_enemy_info';
import formationList from '../pre_fight/formation_list_ui';
import generalList from '../pre_fight/general_list_ui';

/**
 * Seats count from 1, and the names l_1 to l_9 and r_1 to r_9 follow them.
 */
const SEATS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * moveSp is the last child, so its army is drawn over the lists and the fight button once it is
 * active. The background has no picture until code sets one.
 */
export default (
  <node name="pre_fight_formation_ui" size="full">
    <PreFightFormationView _cellPrefab={cell} _armyPrefab={army} _enemyPrefab={enemyInfo} />
    <GeneralCarrier />
    <BlockInput />
    <node name="bg" size={[1600, 900]} y={66}>
      <Sprite sizing="custom" />
    </node>
    <node name="board">
      {SEATS.map((seat) => {
        // Asked once per seat, so both sides rest on the same place and cannot drift apart.
        const { x, y } = seatAt(seat);
        // The r_ seat mirrors the l_ seat about the middle: for a seat at (-200, 40) it stands at
        // (200, 40). The fragment makes both direct children of board.
        return (
          <>
            <node name={`l_${seat}`} x={x} y={y} />
            <node name={`r_${seat}`} x={-x} y={y} />
          </>
        );
      })}
    </node>

    <node name="plates">
      <Layer />
    </node>

    <Part part="ui/kit/shade" size={[1600, 90]}>
      <Align top={0} />
    </Part>
    <CloseButton name="return_btn" click="disposeSelf">
      <Align right={12} top={7} />
    </CloseButton>
    <Title text="#1234#" size={42} align="left" x={-612} y={322} />
    <Title text="战力" size={30} align="left" x={-482} y={320} />
    <Text name="power_label" size={32} color={INK.gold} outline={4} align="left" x={-410} y={321} />
    <RoundButton
      name="beauty_btn"
      colour="purple"
      icon="红颜"
      caption="#7281#"
      click="_onBeautyBtn"
      x={-586}
      y={-146}
    />

    <node name="blaze" size={[420, 420]} y={-270}>
      <Picture sizing="custom" path="ui/scenes/boards/blaze" />
      <Pulse />
    </node>
    <LowerEdge radius={98} />
    {generalList}
    {formationList}
    <GreatDisc name="fight_btn" text="#1896#" sign="征战" click="_onFightBtn">
      <PriceInOrders name="cost" />
    </GreatDisc>
    <node name="moveSp" active={false}>
      {army}
    </node>
  </node>
);
