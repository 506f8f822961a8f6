/*
 * Builds the levy page: a land with carts, a treasury and townspeople's events, and above it the
 * figures, the yield, and the buttons for collecting and forced collecting. CollectionView on the
 * root gets the prefabs for the figures and the events, while carts, speech, the event box and the
 * person in it each have a component on their own node. An event is answered through two Option
 * buttons that share one handler, `_selectOption`, and differ in the number after the colon.
 * Number 1 gives the node select_a and number 2 select_b, so a third would need a longer letter
 * string.
 */
import { BELOW, onPage } from '@/core/common/onPage';
import { Picture } from '@/engine';
import { Cart } from '@/modules/levy/Cart';
import { CollectionView } from '@/modules/levy/CollectionView';
import { EventBox } from '@/modules/levy/EventBox';
import { inLand, TREASURY } from '@/modules/levy/places';
import { Speech } from '@/modules/levy/Speech';
import { TownsPerson } from '@/modules/levy/TownsPerson';
import {
  GreenButton,
  Heading,
  INK,
  LowerEdge,
  Note,
  ON_PAPER,
  Paper,
  Part,
  Rich,
  RoundButton,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import eventItem from './levy_event_item';
import infoItem from './levy_info_item';

/** Answer to an event, with signs of its effects. */
const Option = ({ number, y }: { number: number; y: number }) => (
  <GreenButton
    name={`select_${'ab'[number - 1]}`}
    label="name"
    size={[304, 56]}
    click={`_selectOption:${number}`}
    y={y}
  >
    <node name="signs">
      {[0, 1].map((place) => (
        <node size={[28, 28]} x={126 - place * 28}>
          <Picture sizing="custom" />
        </node>
      ))}
    </node>
    <Pic path="ui/sign/heart" size={[26, 26]} x={-130} />
    <Text name="people" size={21} align="left" outline={3} x={-114} />
    <Part part="ui/kit/tick" name="checked" active={false} x={-138} y={22} />
  </GreenButton>
);

/**
 * The three carts take their direction from index % 2, so the middle one differs from the outer
 * two, and their `head` values 0.5, 0.8 and 0.05 keep them from moving in step. In the event box
 * the person comes before the board: its feet are at y 150 and the board reaches up to 161, so the
 * paper hides them. The figure's anchor, 152 / 344, is about 0.44, left of its middle, and it
 * starts at opacity 0. right_top_bg has no place of its own, because its children are placed with
 * onPage; moving it would shift them all.
 */
export default (
  <node name="collection_ui" size={[1224, 568]}>
    <CollectionView _infoItem={infoItem} _eventItem={eventItem} />
    <node name="land" y={BELOW}>
      <Pic path="ui/scenes/levy/land" size={[1600, 900]} />
    </node>
    {(['sacks', 'chest', 'sacks'] as const).map((load, index) => (
      <node size={[150, 84]} anchor={[0.6, 0.12]} scale={0.86}>
        <Picture sizing="custom" path={`ui/scenes/levy/cart/${load}`} />
        <Cart way={index % 2} head={[0.5, 0.8, 0.05][index]} />
      </node>
    ))}
    <node name="treasury" size={[120, 90]} {...inLand(TREASURY)} />
    <node name="svg_event_list">
      <node name="view">
        <node name="content" />
      </node>
    </node>
    <Part part="ui/kit/speechBubble" name="voice" size={[200, 66]} anchor={[0.5, 0]}>
      <Text name="label" lineHeight={26} {...ON_PAPER} />
      <Speech row={8} />
    </Part>

    <Part part="ui/kit/panelPlain" name="left_bg" size={[232, 300]} {...onPage(132, 282)}>
      <Heading text="#levy.figures#" width={204} y={122} />
      <node name="info_list" y={86} />
    </Part>

    <node name="event_box" active={false} {...onPage(1092, 470)}>
      <EventBox />
      <node name="person" y={150}>
        <TownsPerson />
        <node name="figure" size={[292, 316]} anchor={[152 / 344, 0]} opacity={0}>
          <Picture sizing="custom" />
        </node>
      </node>
      <Paper name="board" size={[340, 322]}>
        <Text name="event_title" {...ON_PAPER} size={28} color={0x8d2419} y={126} />
        <Text name="event_content" {...ON_PAPER} size={21} width={286} lineHeight={30} y={56} />
        <Option number={1} y={-36} />
        <Option number={2} y={-106} />
      </Paper>
    </node>

    <node name="right_top_bg">
      <LowerEdge radius={72} y={-240} />
      <node name="collect_money" {...onPage(290, 688)}>
        <Note text="#levy.yield#" size={20} align="left" />
        <Pic path="images/common/icon/res_1" size={[36, 36]} x={110} />
        <Text name="value" size={28} color={INK.gold} align="left" x={136} />
      </node>
      <RoundButton
        name="btn_collect"
        radius={58}
        icon="收入"
        caption="#levy.collect#"
        click="_onBtnCollect"
        {...onPage(640, 650)}
      />
      <node name="collection_effect" {...onPage(640, 610)} />
      <node name="collect_num" {...onPage(756, 688)}>
        <Note text="#levy.left#" size={20} align="left" />
        <Text name="value" size={26} color={INK.gold} align="left" x={94} />
      </node>
      <RoundButton
        name="btn_force_collect"
        colour="red"
        icon="印"
        caption="#levy.force#"
        click="_onForeCollect"
        {...onPage(1030, 662)}
      />
      <node name="collect_cost" {...onPage(1078, 674)}>
        <Rich name="value" size={22} align="left" />
      </node>
    </node>
  </node>
);
