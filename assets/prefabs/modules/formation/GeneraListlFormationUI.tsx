/*
 * Puts together the formation page from parts that share no state in this tree. The controller
 * gets three prefabs, for the list, the signs and the places, while separate siblings handle the
 * stage, the dragging and the head that is carried. The buttons name their handlers as strings, so
 * a handler that is renamed must be renamed here as well.
 */
import { Sprite } from '@/engine';
import { CarriedHead } from '@/modules/formation/CarriedHead';
import { CountryFlag } from '@/modules/formation/CountryFlag';
import { Dragging } from '@/modules/formation/Dragging';
import { FormationStage } from '@/modules/formation/FormationStage';
import { GeneralListFormationUI } from '@/modules/formation/GeneralListFormationUI';
import { GeneralPage } from '@/modules/general/com/GeneralPage';
import { GoldButton, GreenButton, RoundButton, Wave } from '@/theme';
import listPanel from '../general/com/GeneralListPanel';
import place from './general_formation_general_item';
import sign from './general_formation_item';

/**
 * Each flag is anchored 20 units from its left edge and 6 from its bottom, so x and y place that
 * point and the swing turns about it. The beauty button starts hidden and has to be activated by
 * code.
 */
export default (
  <GeneralPage name="GeneraListlFormationUI" picture="ui/scenes/formation/ground">
    <GeneralListFormationUI
      _prefabGeneralList={listPanel}
      _itemPrefab={sign}
      _generalPrefab={place}
    />
    <Dragging />
    {[-461, 447].map((x) => (
      <node size={[70, 124]} anchor={[20 / 70, 6 / 124]} x={x} y={-42}>
        <Sprite sizing="custom" />
        <CountryFlag />
        <Wave of="angle" by={1.5} />
      </node>
    ))}
    <FormationStage />
    <CarriedHead />
    <RoundButton
      name="btnBeauty"
      colour="purple"
      icon="红颜"
      caption="红颜"
      x={-430}
      y={-214}
      click="onBeautyButton"
      active={false}
    />
    <GreenButton
      name="btnSelect"
      text="#1361#"
      size={[160, 56]}
      x={246}
      y={-242}
      click="_setDefaultEvent"
    />
    <GoldButton
      name="btnFormation"
      text="#1342#"
      label="lbTitle"
      size={[150, 56]}
      x={412}
      y={-242}
      click="_upGeneralEvent"
    />
  </GeneralPage>
);
