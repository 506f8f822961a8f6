/*
 * Lays out the page on which stars lead to a box. The same component class also drives the dial
 * page; the node paths passed to it tell it where this page keeps its slots, box button and light.
 * Chests and their prefab go to a second component. Stars, spark and key start fully transparent,
 * so they take up places in the tree without being seen.
 */
import { onScreen } from '@/core/common/onScreen';
import { Button } from '@/engine';
import { SevenStarBoxPanel } from '@/modules/seven_star_box/SevenStarBoxPanel';
import { StarChests } from '@/modules/seven_star_box/StarChests';
import { Slots, STARS, StarPanel } from '@/modules/seven_star_box/StarPanel';
import { StarSky } from '@/modules/seven_star_box/StarSky';
import { ARCH, archPlace, DIPPER } from '@/modules/seven_star_box/sky';
import { Pulse } from '@/theme';
import { Pic } from '@/theme/Pic';
import chest from './SevenStarBoxChestItem';

/**
 * Place of the box, centred under the arch by sharing its x.
 */
const BOX = onScreen(ARCH.x, 512);
/**
 * Place of the lock, with the same x as the box and 15 more in y. The lock stands in the sky node
 * and not in the box node, so moving the box alone would leave it behind. Star places are worked
 * out in a similar way: the Dipper's origin plus the star's offset times the scale. A star of size
 * 0.5 would be drawn 65 wide.
 */
const LOCK = onScreen(ARCH.x, 527);

/** Page of the box: the open box below the Dipper. */
export default (
  <node name="SevenStarBoxPanel" size="full">
    <SevenStarBoxPanel _slots="midBar" _boxBtn="boxNode/boxBtn" _light="boxNode/light" />
    <StarSky />
    <StarChests _barChestPfb={chest} />
    <StarPanel title="#colorful.activity.34#" picture="night">
      <Slots name="midBar" size={88} placeOf={archPlace} />
      <node name="boxNode" {...BOX}>
        <node name="light">
          <Pic path="ui/scenes/boards/blaze" size={[460, 320]} y={44}>
            <Pulse />
          </Pic>
        </node>
        <Pic name="box" path={`${STARS}box`} size={[344, 246]} />
        <node name="boxBtn" size={[330, 230]}>
          <Button click="onBox" />
        </node>
      </node>
      <node name="sky">
        <node name="stars">
          {DIPPER.stars.map(([x, y, size]) => (
            <Pic
              path={`${STARS}flash`}
              size={[130 * size, 130 * size]}
              opacity={0}
              {...onScreen(DIPPER.x + x * DIPPER.scale, DIPPER.y + y * DIPPER.scale)}
            />
          ))}
        </node>
        <node name="lock" {...LOCK} />
        <Pic name="spark" path={`${STARS}flash`} size={[84, 84]} opacity={0} />
        <Pic name="key" path={`${STARS}key`} size={[64, 64]} opacity={0} />
      </node>
    </StarPanel>
  </node>
);
