/*
 * Sets up the panel of a resource place from the same PanelBody as the city panel, but with one
 * wide column and a note.
 */
import { PanelBody } from '@/modules/world/PanelBody';
import { WorldAreaRes } from '@/modules/world/WorldAreaRes';
import { Note } from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/**
 * Two possible pictures, handed to WorldAreaRes, whereas the city panel gives its one picture
 * straight to PanelBody.
 */
const PICTURES = ['ui/scenes/world/farm', 'ui/scenes/world/mine'];

/**
 * The order of button colours differs from the city panel.
 */
export default (
  <node name="WorldAreaRes" size="full">
    <WorldAreaRes _commonFirstUI={frame} _pictures={PICTURES} />
    <PanelBody
      picture=""
      rowWidth={336}
      columns={1}
      buttons={[
        ['gold', 0],
        ['green', 0],
        ['red', 0],
        ['green', 1],
        ['green', 1],
      ]}
    >
      <Note text="#world.resNote#" width={332} lineHeight={28} y={-192} />
    </PanelBody>
  </node>
);
