/*
 * Lays out the dial page, with prizes in a ring round a box and a pointer. It hands other node
 * paths to the component class that the box page uses, so a renamed node here must be changed in
 * those paths too. The order in the tree stacks the parts: dial, prizes, glimmer, pointer, light,
 * box and, last, the tap area.
 */
import { onScreen } from '@/core/common/onScreen';
import { Button } from '@/engine';
import { SevenStarBoxPanel } from '@/modules/seven_star_box/SevenStarBoxPanel';
import { StarChests } from '@/modules/seven_star_box/StarChests';
import { StarDial } from '@/modules/seven_star_box/StarDial';
import { Slots, STARS, StarPanel } from '@/modules/seven_star_box/StarPanel';
import { DIAL, dialPlace } from '@/modules/seven_star_box/sky';
import { CellSelection, Plate, Pulse, Rich } from '@/theme';
import { Pic } from '@/theme/Pic';
import chest from './SevenStarBoxChestItem';

/**
 * Centre shared by pointer, light and tap area. The pointer must keep it in order to turn about
 * the middle of the dial. The glimmer is 96 against slots of 84, which leaves a rim of 6 round a
 * prize.
 */
const MIDDLE = onScreen(DIAL.x, DIAL.y);

/** Page of the dial, whose pointer turns to one of ten prizes. */
export default (
  <node name="SevenStarTurnPanel" size="full">
    <SevenStarBoxPanel
      _slots="turnNode/turnBar"
      _boxBtn="turnNode/boxBtn"
      _light="turnNode/light"
    />
    <StarChests _barChestPfb={chest} />
    <StarPanel title="#colorful.activity.37#" picture="dial" hasShop>
      <node name="turnNode">
        <StarDial />
        <Slots name="turnBar" size={84} placeOf={dialPlace} />
        <CellSelection name="glimmer" size={96} opacity={0} />
        <Pic name="effNode" path={`${STARS}pointer`} size={[400, 400]} {...MIDDLE} />
        <node name="light" {...MIDDLE}>
          <Pic path="ui/scenes/boards/blaze" size={[210, 170]}>
            <Pulse />
          </Pic>
        </node>
        <Pic name="box" path={`${STARS}box`} size={[136, 97]} {...onScreen(DIAL.x, DIAL.y - 4)} />
        <node name="boxBtn" size={[150, 150]} {...MIDDLE}>
          <Button click="onBox" />
        </node>
        <Plate name="myScore" size={[150, 36]} {...onScreen(1192, 616)}>
          <Rich name="lb" size={20} />
        </Plate>
      </node>
    </StarPanel>
  </node>
);
