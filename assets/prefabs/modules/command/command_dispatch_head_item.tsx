/*
 * A tappable person tile with a small picture at either side and a stamped cover for someone who
 * is away.
 */
import { Button } from '@/engine';
import { CommandDispatchHeadItem } from '@/modules/command/dispatch/CommandDispatchHeadItem';
import { PersonTile, TILE } from '@/modules/general/com/PersonTile';
import { Part, Stamp } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * TILE sizes both the root and nodeIng, so the cover fits the tile.
 */
export default (
  <node name="command_dispatch_head_item" size={TILE}>
    <CommandDispatchHeadItem />
    <PersonTile />
    <Pic name="sp0" path="" size={[30, 30]} x={-42} y={-16} />
    <Pic name="sp1" path="" size={[30, 30]} x={42} y={-16} />
    <Part part="ui/kit/dim" name="nodeIng" size={TILE}>
      <Stamp text="#command.dispatch.away#" />
    </Part>
    <Button click="nodeClickEvent" />
  </node>
);
