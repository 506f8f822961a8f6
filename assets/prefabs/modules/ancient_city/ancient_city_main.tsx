/*
 * Builds the main window as three pages side by side in a clipped page view, with an arrow at
 * either edge of the screen. Passes 1 to 4 stand on the first page and pass 5 on the second
 * between the guards; the third page is empty here. The city component gets the overlay for a pass
 * and the head as prefabs.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button, Mask, PageView, Sprite } from '@/engine';
import { AncientCityMain } from '@/modules/ancient_city/AncientCityMain';
import { ArrowButton, WindowGround } from '@/theme';
import { Pic } from '@/theme/Pic';
import head from './ancient_city_head';
import item from './ancient_city_pass_item';

/** The picture within its frame. */
const LEAF = [264, 519] as const;
/**
 * Mirrored about x = 640, with gaps of 40 or 41 between pictures 264 wide.
 */
const PLACES = [183, 488, 792, 1097];

/**
 * The number becomes part of the node's name, pass_item_1 to pass_item_5, so it must stay unique
 * across the pages.
 */
const Pass = ({ number, x }: { number: number; x: number }) => (
  <node name={`pass_item_${number}`} size={LEAF} {...onScreen(x, 384)}>
    <Sprite sizing="custom" />
    <Button pressScale={1} />
  </node>
);

/** Clay soldiers who stand before the tomb of the first emperor, those in front larger. */
const GUARDS = [-1, 1].flatMap((side) =>
  [200, 290, 380, 470].map((away, index) => ({
    side,
    x: 640 + side * (away + 30),
    y: 470 + index * 26,
    size: 1.5 + index * 0.35,
  })),
);

/**
 * Guards come before pass 5 so that its picture is drawn over them. The nearest on the left stands
 * at x = 410 with size 1.5, the farthest at x = 140 with size 2.55; side -1 also mirrors the
 * picture.
 */
export default (
  <node name="main" size="full">
    <AncientCityMain _passCityPfb={item} _headPfb={head} />
    <BlockInput />
    <WindowGround />
    <node name="page_view" size="full">
      <PageView turn="onPageBackEvent" />
      <node name="view" size="full">
        <Mask />
        <node name="content">
          <node name="page_1">
            {PLACES.map((x, index) => (
              <Pass number={index + 1} x={x} />
            ))}
          </node>
          <node name="page_2">
            {GUARDS.map(({ side, x, y, size }) => (
              <Pic
                path="ui/scenes/ancient_city/sight/clay"
                size={[90 * size, 134 * size]}
                scale={[side, 1]}
                {...onScreen(x, y)}
              />
            ))}
            <Pass number={5} x={640} />
          </node>
          <node name="page_3" />
        </node>
      </node>
    </node>
    <ArrowButton name="left_arrow" left {...onScreen(20, 384)} click="onLeftArrowClick" />
    <ArrowButton name="right_arrow" {...onScreen(1260, 384)} click="onRightArrowClick" />
  </node>
);
