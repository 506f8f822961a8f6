/*
 * Puts the small map into a plain panel that keeps to the upper right corner.
 */
import { Align } from '@/engine';
import { Part } from '@/theme';
import smallMap from './small_map_view';

/**
 * The map measures 300 by 180 at scale 0.88, thus 264 by about 158, which leaves a margin of about
 * ten inside the panel.
 */
export default (
  <Part part="ui/kit/panelPlain" name="rightMapBar" size={[284, 176]}>
    <Align right={4} top={3} />
    {smallMap}
  </Part>
);
