import { ArmSkinLogic } from '@/modules/general/older/ArmSkinLogic';
import { GoldButton, GreenButton, Panel, ScrollArea } from '@/theme';
import group from './arm_skin_group';

/** Skins of soldiers, which replace the soldiers' tab. */
export default (
  <node name="arm_skin" x={330} y={-30}>
    <ArmSkinLogic _preSkinGroup={group} />
    <node name="container">
      <Panel size={[520, 636]} />
      <ScrollArea name="skin_list" size={[480, 510]} y={44} />
      <GreenButton name="btn_back" text="返回" size={[180, 58]} x={-110} y={-260} click="onBack" />
      <GoldButton
        name="btn_active"
        text="#skin.text7#"
        size={[180, 58]}
        x={110}
        y={-260}
        click="onActive"
      />
    </node>
  </node>
);
