import { GuidePassItem } from '@/modules/campaign/prefight/GuidePassItem';
import { Part, Rich } from '@/theme';

export default (
  <Part part="ui/kit/listRow" name="guide_pass_item" size={[250, 48]}>
    <GuidePassItem />
    <Rich name="pass_player_lab" size={20} align="left" x={-108} />
  </Part>
);
