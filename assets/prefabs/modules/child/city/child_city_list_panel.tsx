/*
 * Shows a valley in which one of three cities can be chosen, beside a board with the help and
 * refresh buttons. The scene holds two groups: node0 with the three slots, the cart, the child and
 * its speech, and node1 with one enlarged city and the button to enter it. Both groups build their
 * cities with the same helper, so these share their inner node names. Valley receives the slots as
 * paths relative to the scene node, so renaming or nesting node0, tc or a slot means changing
 * those paths too.
 */
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import { Button, type PrefabContent } from '@/engine';
import { ChildCityListPanel } from '@/modules/child/city/ChildCityListPanel';
import { CitySlot } from '@/modules/child/city/CitySlot';
import { Luggage } from '@/modules/child/city/Luggage';
import { Valley } from '@/modules/child/city/Valley';
import { Kid } from '@/modules/child/Kid';
import { Puppy } from '@/modules/child/Puppy';
import { Spoken } from '@/modules/child/Spoken';
import { StageBoard } from '@/modules/child/StageBoard';
import { GoldButton, GreenButton, Note, Plate, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { Turning } from '@/theme/Turning';

/**
 * Folder of the pictures for this scene, with its closing slash.
 */
const SCENE = 'ui/scenes/city_choice/';
/** Places of the three cities; the middle one lies further back. */
const PLACES = [onScreen(230, 246), onScreen(478, 196), onScreen(728, 246)];
/**
 * Each entry is x, y and scale of a cloud, relative to the middle of its city. The largest covers
 * the centre and the others its four corners. Their parent starts with opacity 0, so they stay
 * unseen until it is raised.
 */
const CLOUDS = [
  [-90, 30, 0.9],
  [80, 40, 0.9],
  [0, 0, 1.2],
  [-70, -40, 1],
  [80, -36, 1],
] as const;
/** Middle of the wheel in the pictures of the toy mill. */
const MILL = [120, 260] as const;
/**
 * Anchor at the hub, 200 units above the lower edge of a picture 260 high. Stick and sails both
 * use it, so they meet at the hub and the sails turn about it rather than about the middle of
 * their picture.
 */
const HUB = [0.5, 200 / 260] as const;
/**
 * Each colour serves as node name, as picture name and as the end of a path given to Luggage, so
 * the three stay in step. The order also sets the pile: teal at (52, 236), violet at (10, 262) and
 * gold at (-32, 288), each further left and higher.
 */
const PARCELS = ['teal', 'violet', 'gold'];

/**
 * City with its light, picture and name plate, followed by whatever the caller adds. The name and
 * depth of a slot arrive through the rest properties along with its position. The node is 250
 * wide, close to the distance of 248 and 250 between the slots, while the picture of 357 reaches
 * into the neighbouring slots.
 */
const City = ({ children, ...place }: Place & { children: PrefabContent }) => (
  <node size={[250, 220]} {...place}>
    <CitySlot />
    <Pic name="light" path={`${SCENE}light`} size={[440, 340]} />
    <Pic name="sp" path="" size={[357, 263]} />
    <Plate name="plate" size={[110, 36]} y={-106}>
      <Text name="lb" size={22} width={96} shrink />
    </Plate>
    {children}
  </node>
);

/** Cart with the child's luggage, positioned by its wheels. */
const Packed = (place: Place) => (
  <node name="luggage" scale={0.85} {...place}>
    <Luggage _parcels={PARCELS.map((colour) => `cart/${colour}`)} />
    <node name="cart">
      <node x={-86} y={176} angle={28} scale={0.72}>
        <Pic path={`${SCENE}mill/stick`} size={MILL} anchor={HUB} />
        <Pic path={`${SCENE}mill/sails`} size={MILL} anchor={HUB}>
          <Turning speed={-70} />
        </Pic>
      </node>
      <Pic path={`${SCENE}cart`} size={[300, 290]} anchor={[0.5, 20 / 290]} />
      {PARCELS.map((colour, index) => (
        <Pic
          name={colour}
          path={`${SCENE}parcel/${colour}`}
          size={[90, 90]}
          x={52 - index * 42}
          y={236 + index * 26}
        />
      ))}
      <Puppy x={34} y={206} scale={[-1, 1]} />
    </node>
    <Pic name="horse" path={`${SCENE}horse`} size={[220, 160]} anchor={[0.3, 14 / 160]} x={108} />
  </node>
);

/** Choice of a city: a valley with three roads, and the price of other cities. */
export default (
  <StageBoard name="child_city_list_panel">
    <ChildCityListPanel />
    <Note name="refreshNum" size={20} align="left" x={-164} y={-192} />
    <GreenButton name="btnDesc" text="#6516#" click="onDesc" x={-90} y={-250} />
    <GreenButton
      name="btnRefresh"
      text="#6499#"
      size={[170, 58]}
      click="_onRefreshClickEvent"
      x={86}
      y={-250}
    >
      <PriceTag x={56} y={28} />
    </GreenButton>
    <Pic name="scene" path={`${SCENE}valley`} size={[1600, 900]}>
      <Valley _slots={PLACES.map((_, index) => `node0/tc/tog${index}`)} />
      <node name="node0">
        <node name="tc">
          {PLACES.map((place, index) => (
            <City name={`tog${index}`} z={index === 1 ? -1 : 0} {...place}>
              <node name="clouds" opacity={0}>
                {CLOUDS.map(([x, y, scale]) => (
                  <Pic path="ui/world/cloud" size={[240, 76]} x={x} y={y} scale={scale} />
                ))}
              </node>
              <GreenButton name="btnChoose" text="#6498#" small click="onChoose" y={-148} />
              <Button click="onCity" pressScale={1} />
            </City>
          ))}
        </node>
        <Packed {...onScreen(298, 694)} />
        <Kid scale={0.66} {...onScreen(572, 696)} />
        <Spoken width={200} {...onScreen(624, 526)} />
      </node>
      <node name="node1">
        <City name="tog0" scale={1.3} {...onScreen(478, 240)}>
          <GoldButton
            name="btnEnter"
            text="#6500#"
            size={[200, 58]}
            scale={0.77}
            click="onEnter"
            y={-152}
          />
        </City>
      </node>
    </Pic>
  </StageBoard>
);
