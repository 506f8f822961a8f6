/*
 * Lays out a window for choosing equipment: filters across the middle, a table built from the
 * imported row cell below them, and three actions at the foot. GeneralDressUI sits on the root
 * beside these named nodes.
 */
import { TableView } from '@/core/common/TableView';
import { GeneralDressUI } from '@/modules/general/equipment/GeneralDressUI';
import {
  GoldButton,
  GreenButton,
  INK,
  ListArea,
  Note,
  Radio,
  RadioGroup,
  RedButton,
} from '@/theme';
import row from './GeneralEquipRowItem';

/**
 * The list spans y 0 to -216, clear of the buttons at -246. The empty note and btnSources lie over
 * that same area and start inactive, because they would cover the rows if shown together with
 * them.
 */
export default (
  <node name="GeneralDressUI" size={[420, 560]}>
    <GeneralDressUI />
    <RadioGroup name="toggles" y={19}>
      <Radio name="toggleAll" text="全部" x={-176} isChecked textWidth={60} />
      <Radio name="toggleSame" text="同类" x={-70} textWidth={60} />
    </RadioGroup>
    <Note text="双击穿戴" size={20} color={INK.dim} x={50} y={19} />
    <GreenButton small name="btnFlagChoose" text="筛选" size={[96, 40]} x={148} y={19} />
    <ListArea name="svEquipList" size={[396, 216]} margin={6} y={-108}>
      <TableView cell={row} spacing={0} />
    </ListArea>
    <Note name="empty" text="背包中没有可穿戴的装备" size={20} y={-100} active={false} />
    <GreenButton small name="btnSources" text="去获取" size={[120, 44]} y={-150} active={false} />
    <node name="nodeBase" y={-246}>
      <GreenButton small name="btnExchange" text="交换" size={[100, 48]} x={-148} />
      <RedButton small name="btnIntensify" text="强化" size={[100, 48]} x={-38} />
      <GoldButton small name="btnEquip" text="一键装备" size={[160, 48]} x={106} />
    </node>
  </node>
);
