/*
 * Sets up the panel of a city on the world map by giving PanelBody its picture, columns and
 * buttons, and WorldAreaCity the common frame.
 */
import { PanelBody } from '@/modules/world/PanelBody';
import { WorldAreaCity } from '@/modules/world/WorldAreaCity';
import { INK, Text } from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/**
 * The buttons have no names here, so their order counts. The cooldown text is passed as a child of
 * PanelBody.
 */
export default (
  <node name="WorldAreaCity" size="full">
    <WorldAreaCity _commonFirstUI={frame} />
    <PanelBody
      picture="ui/scenes/world/city"
      rowWidth={166}
      columns={2}
      buttons={[
        ['gold', 0],
        ['green', 1],
        ['green', 1],
        ['red', 0],
        ['green', 1],
      ]}
    >
      <Text name="cool_down" size={18} color={INK.gold} y={-83} />
    </PanelBody>
  </node>
);
