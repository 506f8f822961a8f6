/*
 * Lays out the hall as a tree of nodes that AncientHall, sitting on the root, moves and tints.
 * That component finds its nodes by path, such as `storey/leaf_left` or `below`, so a node renamed
 * or regrouped here must be changed there too. One empty node is made for each entry of SIGHTS,
 * and AncientHall later pairs nodes and places by index.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { onScreen } from '@/core/common/onScreen';
import { Sprite } from '@/engine';
import { Pulse } from '@/theme';
import { Pic } from '@/theme/Pic';
import { AncientHall } from './AncientHall';
import { SIGHTS } from './hallPlaces';

const PICTURES = 'ui/scenes/ancient_city/';
/**
 * Shared by the land and the hidden hall below it: when a descent ends, the first takes the place
 * of the second, and the equal size keeps the picture from jumping.
 */
const WHOLE = [1600, 900] as const;
/**
 * Each leaf is anchored at its outer edge, so it narrows away from the slit, where both meet: 576
 * + 118 = 694 = 812 - 118.
 */
const LEAF = [118, 288] as const;
/** Eyes that wait on the next floor. */
const EYES = [
  [330, 634, 0.9],
  [900, 640, 1.1],
  [1070, 632, 0.9],
] as const;

/** A hall with all that belongs to its floor; `hall/own` is the player's general. */
export const Hall = () => (
  <node name="hall" size="full">
    <AncientHall />
    <node name="storey">
      <Pic name="land" path={`${PICTURES}hall`} size={WHOLE} />
      <Pic
        name="leaf_left"
        path={`${PICTURES}leaf`}
        size={LEAF}
        anchor={[0, 0.5]}
        {...onScreen(576, 368)}
      />
      <Pic
        name="leaf_right"
        path={`${PICTURES}leaf`}
        size={LEAF}
        anchor={[0, 0.5]}
        scale={[-1, 1]}
        {...onScreen(812, 368)}
      />
      <Pic name="slit" path={`${PICTURES}slit`} size={[60, LEAF[1]]} {...onScreen(694, 368)}>
        <Pulse />
      </Pic>
      <node name="sights">
        {SIGHTS.map(() => (
          <node size={[112, 112]}>
            <Sprite sizing="custom" />
          </node>
        ))}
      </node>
      {EYES.map(([x, y, scale]) => (
        <Pic path={`${PICTURES}eyes`} size={[50, 26]} scale={[scale, scale]} {...onScreen(x, y)}>
          <Pulse />
        </Pic>
      ))}
    </node>
    <Pic name="below" path={`${PICTURES}hall`} size={WHOLE} active={false} />
    <node name="own" {...onScreen(410, 664)}>
      <GeneralFigure />
      <node name="figure" size={[318, 416]} anchor={[0.5, 0]} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Pic
      name="light"
      path="ui/scenes/weight/burst"
      size={[2200, 2200]}
      opacity={0}
      {...onScreen(694, 380)}
    />
  </node>
);
