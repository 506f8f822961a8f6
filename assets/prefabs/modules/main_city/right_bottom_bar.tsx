/*
 * Fills the lower right menu board from pairs of node name and label, and adds a main city button
 * as its child, which starts inactive.
 */
import { MenuBoard } from '@/modules/main_city/MenuBoard';
import { RoundButton } from '@/theme';

export default (
  <MenuBoard
    buttons={[
      ['btnGeneral', '武将'],
      ['btnEquip', '背包'],
      ['btnStrengthen', '强化'],
      ['btnTechnology', '科技'],
      ['btnCrops', '军团'],
      ['btnMansion', '府邸'],
    ]}
  >
    <RoundButton
      name="rightMainCityBtn"
      radius={58}
      icon="主城"
      caption="主城"
      x={-67}
      y={70}
      active={false}
    />
  </MenuBoard>
);
