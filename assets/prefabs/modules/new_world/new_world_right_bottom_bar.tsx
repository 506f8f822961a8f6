import { MenuBoard } from '@/modules/main_city/MenuBoard';

/** Narrow bar, since another one stands beside it. */
export default (
  <MenuBoard
    spacing={16}
    buttons={[
      ['btnGeneral', '武将'],
      ['btnEquip', '装备'],
      ['btnStrengthen', '强化'],
      ['btnTechnology', '科技'],
      ['btnTask', '任务'],
      ['btnCrops', '军团'],
      ['btnNation', '国家', '王座'],
      ['btnMansion', '府邸'],
    ]}
  />
);
