/*
 * Builds the node tree of an enemy's portrait: a masked view with land, sun, mirrored figure and
 * ground, and a frame of the full size around it. The figure is a component of its own that can
 * also be placed without the surrounding picture.
 */
import { Mask, Picture, Sprite } from '@/engine';
import { Part } from '@/theme';
import type { Place, Size } from '@/theme/place';
import { FieldGeneral } from './FieldGeneral';

const FIELD = 'ui/scenes/prefight/';

/** Figure on a battlefield, positioned by its face. */
export const FieldFigure = (place: Place) => (
  <node {...place}>
    <FieldGeneral />
    <node name="figure" anchor={[0.442, 0]} opacity={0}>
      <Sprite />
    </node>
  </node>
);

/** The enemy before his field, in a gold frame; he is the node "view/figure". */
export const EnemyPicture = ({ size, ...place }: Place & { size: Size }) => {
  // The origin is the centre, so this is the lower edge. For a height of 600 it is -300, which
  // puts the figure at -50 and the upper edge of the ground at -154.
  const foot = -size[1] / 2;
  return (
    <node size={size} {...place}>
      <node name="view" size={[size[0] - 12, size[1] - 12]}>
        <Mask />
        <node name="land" size={[1600, 900]} x={230} y={-30}>
          <Picture sizing="custom" path={`${FIELD}land`} />
        </node>
        <node name="sun" size={[280, 280]} y={foot + 290}>
          <Picture sizing="custom" path={`${FIELD}sun`} />
        </node>
        <FieldFigure name="figure" scale={[-1.3, 1.3]} y={foot + 250} />
        <node name="ground" size={[1600, 464]} anchor={[0.5, 1]} x={230} y={foot + 146}>
          <Picture sizing="custom" path={`${FIELD}ground`} />
        </node>
      </node>
      <Part part="ui/kit/pictureFrame" name="frame" size={size} />
    </node>
  );
};
