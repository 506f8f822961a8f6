import { SkillInfoLayer } from '@/modules/child/preview/SkillInfoLayer';
import { Part, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';

/** Description of a skill, which closes by itself. */
export default (
  <node name="child_skill_info_view" size="full">
    <SkillInfoLayer />
    <node name="spr_bg" y={-276}>
      <Part part="ui/kit/tooltip" size={[460, 80]}>
        <FitAround around="label_skillo" room={44} roomAbove={36} />
      </Part>
      <Text name="label_skillo" width={440} lineHeight={30} align="left" anchor={[0.5, 0.5]} />
    </node>
  </node>
);
