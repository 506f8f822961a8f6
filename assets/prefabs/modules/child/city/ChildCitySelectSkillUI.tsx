import { Mask } from '@/engine';
import { ChildCitySelectSkillPanel } from '@/modules/child/city/ChildCitySelectSkillPanel';
import { Kid } from '@/modules/child/Kid';
import { StageBoard } from '@/modules/child/StageBoard';
import { GoldButton, Heading, Note, ScrollArea, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import skill from '../awake/ChildAwakeSkillItem';
import accomplishment from './ChildCityAccomplishItem';

/** End of the time as governor: choice of a skill, with the child's gains. */
export default (
  <StageBoard name="ChildCitySelectSkillUI">
    <ChildCitySelectSkillPanel _skillPfb={skill} _accomplishPfb={accomplishment} />
    <node size={[376, 164]} y={240}>
      <Mask />
      <Pic path="ui/scenes/city_choice/light" size={[340, 262]} x={-100} y={-14} />
    </node>
    <Kid scale={0.4} x={-108} y={168} />
    <Title text="#40036#" size={36} x={72} y={238} />
    <Heading text="#40035#" width={348} y={140} />
    <ScrollArea name="skills" size={[352, 226]} spacing={6} y={2} />
    <Heading text="#40034#" width={348} y={-132} />
    <ScrollArea name="accomplishments" size={[352, 88]} spacing={6} y={-196} />
    <Note name="none" text="#child.hint.noNews#" size={20} y={-184} />
    <GoldButton name="btnOk" text="#1696#" size={[190, 56]} click="_onCliclSelectSkill" y={-280} />
  </StageBoard>
);
