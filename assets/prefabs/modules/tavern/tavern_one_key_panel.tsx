/*
 * Builds the settings dialog for automatic talks in the tavern. From top to bottom it asks for the
 * number of talks, which of two ways brings new guests, and whom to talk to, ending in cancel and
 * confirm buttons. Each check box and radio has its own node name, which is how TavernOneyKeyPanel
 * can tell them apart.
 */
import { TavernOneyKeyPanel } from '@/modules/tavern/TavernOneyKeyPanel';
import {
  CheckBox,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  InputBox,
  Note,
  Radio,
  RadioGroup,
  Well,
} from '@/theme';

/**
 * Number of single immortal boxes, named toggleGod1 to toggleGod12. It doubles as the grid index
 * of the extra box toggleSpeGod, which therefore follows the last of them.
 */
const GODS = 12;
/**
 * Boxes per row. Thirteen boxes make four rows, the last holding one box.
 */
const COLUMNS = 4;
/**
 * Distance between neighbouring boxes, across and down.
 */
const STEP = [196, 54] as const;

/**
 * Fills the grid from left to right, then downwards. Index 5 is column 1, row 1, so x = -346 + 196
 * = -150 and y = 81 - 54 = 27. Index 12 opens row 3 at y = -81, which makes four rows symmetric
 * about the well's centre. A fifth row would lie at -135, past the well's lower edge at -122.
 */
const placeOf = (index: number) => ({
  x: -346 + (index % COLUMNS) * STEP[0],
  y: 81 - Math.floor(index / COLUMNS) * STEP[1],
});

/**
 * The count field takes at most six characters.
 */
export default (
  <node name="tavern_one_key_panel" size="full">
    <TavernOneyKeyPanel />
    <Dim />
    <DialogFrame
      name="frame"
      size={[880, 620]}
      y={-14}
      title="#dialog.tavern.text40#"
      close="btnClose"
    >
      <Heading text="交谈次数" width={180} x={-316} y={230} />
      <InputBox
        name="editbox"
        placeholder="填次数"
        kind="number"
        align="center"
        maxLength={6}
        size={[150, 46]}
        x={-132}
        y={230}
      />
      <Note text="每次交谈成功，次数减一" align="left" x={-40} y={230} />
      <Heading text="另寻新客" width={180} x={-316} y={172} />
      <RadioGroup name="ways" y={172}>
        <Radio name="toggleDrink" text="请满座共饮" label="desc" x={-186} textWidth={130} />
        <Radio name="toggleCity" text="去别的城寻访" label="desc" x={10} textWidth={150} />
      </RadioGroup>
      <Heading text="交谈对象" width={180} x={-316} y={114} />
      <CheckBox name="toggleGeneral" text="武将" label="desc" x={-186} y={114} />
      <CheckBox name="toggleSpeGeneral" text="名将" label="desc" x={10} y={114} />
      <CheckBox name="toggleGodAll" text="所有仙人" label="desc" x={206} y={114} />
      <Well size={[812, 244]} y={-42} />
      <node name="toggleLayout" y={-42}>
        {Array.from({ length: GODS }, (_, index) => (
          <CheckBox
            name={`toggleGod${index + 1}`}
            text=""
            label="desc"
            textWidth={140}
            {...placeOf(index)}
          />
        ))}
        <CheckBox
          name="toggleSpeGod"
          text="盛会来客"
          label="desc"
          textWidth={140}
          {...placeOf(GODS)}
        />
      </node>
      <GreenButton name="btnCancel" text="#9#" size={[180, 58]} x={-130} y={-222} />
      <GoldButton name="btnOk" text="#8#" size={[180, 58]} x={130} y={-222} />
    </DialogFrame>
  </node>
);
