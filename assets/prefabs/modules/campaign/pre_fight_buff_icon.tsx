/*
 * Shows one buff as an icon in a cell as high as the buff_icon row of pre_fight_ui.
 */
import { Sprite } from '@/engine';
import { PreFightBuffIcon } from '@/modules/campaign/prefight/PreFightBuffIcon';
import { Part } from '@/theme';

export default (
  <Part part="ui/kit/cells/3" name="pre_fight_buff_icon" size={[42, 42]}>
    <PreFightBuffIcon />
    <node name="icon">
      <Sprite />
    </node>
  </Part>
);
