/*
 * Shows one player who passed, as a face with rich text beside it that ends 9 short of the row's
 * edge.
 */
import { GuidePassItem } from '@/modules/campaign/prefight/GuidePassItem';
import { HeadFrame, Part, Rich } from '@/theme';

export default (
  <Part part="ui/kit/listRow" name="guide_pass_item" size={[250, 60]}>
    <GuidePassItem />
    <HeadFrame name="face" size={50} x={-94} />
    <Rich name="pass_player_lab" size={20} width={176} align="left" x={-60} />
  </Part>
);
