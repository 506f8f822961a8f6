import { ChildCityInfoPopView } from '@/modules/child/city/ChildCityInfoPopView';
import { DialogFrame, Dim, GoldButton, Heading, Rich, Value, Well } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Ids of the goods that each quarter costs: amber, sapphire and jade. */
const GOODS = ['55', '56', '57'];

/** Card of an offered city with its costs, shown before the choice. */
export default (
  <node name="child_city_info_view" size="full">
    <ChildCityInfoPopView _costs={GOODS.map((_, index) => `bg/sp${index}/lb`)} />
    <Dim />
    <DialogFrame name="bg" size={[700, 420]} close="btnClose" onClose="disposeSelf" y={-10}>
      <Pic path="ui/scenes/city_choice/light" size={[396, 306]} x={-170} y={20} />
      <Pic name="city" path="" size={[316, 233]} x={-170} y={24} />
      <Rich name="spDesc" align="left" width={300} lineHeight={30} x={20} y={94} />
      <Heading text="#child.city.costs#" width={296} x={170} y={16} />
      {GOODS.map((goods, index) => (
        <Well name={`sp${index}`} size={[92, 86]} x={68 + index * 102} y={-52}>
          <Pic path={`images/common/icon/res_${goods}`} size={[44, 44]} y={14} />
          <Value name="lb" y={-26} />
        </Well>
      ))}
      <GoldButton name="btnEnter" text="#6498#" size={[220, 58]} click="onEnter" y={-154} />
    </DialogFrame>
  </node>
);
