/*
 * Builds the node of a single path on the map, with five pictures for the path component and two
 * ribbons, of which the half-transparent one starts hidden.
 */
import { Ribbon } from '@/engine';
import { PlayerPathItem } from '@/modules/new_world/map/PlayerPathItem';

/**
 * The component gets these as a plain list of picture paths, so a piece is known only by its
 * position here.
 */
const PIECES = ['qun', 'shu', 'wu', 'wei', 'own'];

export default (
  <node name="new_world_path">
    <PlayerPathItem _pieces={PIECES.map((name) => `ui/scenes/new_world/road/${name}`)} />
    <node name="behind" opacity={102} active={false}>
      <Ribbon />
    </node>
    <node name="road">
      <Ribbon />
    </node>
  </node>
);
