/*
 * Centres two slots, left and right, for equipment detail panels over a dimmed screen; the panel
 * prefab is handed to the component, and both slots are empty here.
 */
import { Layout } from '@/engine';
import { GeneralEquipDetailUI } from '@/modules/general/equipment/GeneralEquipDetailUI';
import { Dim } from '@/theme';
import panel from './GeneralEquipDetailPanel';

/**
 * As wide as the panel prefab itself. Two slots and the gap make 824.
 */
const SIZE = [400, 600] as const;

export default (
  <node name="GeneralEquipDetailUI" size="full">
    <GeneralEquipDetailUI _prefabGeneralEquipDetailPanel={panel} />
    <Dim name="spMask" />
    <node name="panels" size={[0, 600]}>
      <Layout type="horizontal" fits spacingX={24} />
      <node name="left" size={SIZE} />
      <node name="right" size={SIZE} />
    </node>
  </node>
);
