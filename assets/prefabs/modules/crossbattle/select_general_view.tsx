/*
 * Builds the dialog in which a general is chosen for a fight. The left half shows the enemy with
 * three lines of facts, the right half a scrolling list, and SelectGeneralView gets the general's
 * head prefab to fill that list with. Looking closer, confirming and closing go back to that
 * component through handlers given by name, so a rename there must be repeated here.
 */
import { Sprite } from '@/engine';
import { EnemyPicture } from '@/modules/campaign/prefight/EnemyPicture';
import { SelectGeneralView } from '@/modules/crossbattle/fight/SelectGeneralView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  ListRow,
  Note,
  Part,
  ScrollArea,
  Value,
  Well,
} from '@/theme';
import head from '../general/com/GeneralHeadItem';

/**
 * Node name of a fact row and the text key of its caption. The rows are set 50 apart by index:
 * -66, -116 and -166, and a fourth would reach -216, into the button at -232.
 */
const FACTS = [
  ['name_bg', '#6189#'],
  ['level_bg', '#5614#'],
  ['skill_bg', '#6160#'],
] as const;

/**
 * The three fact rows all call their number "value", so it has to be looked up through its row.
 */
export default (
  <node name="select_general_view" size="full">
    <SelectGeneralView _generalPrefab={head} />
    <Dim />
    <DialogFrame
      name="board"
      size={[1010, 590]}
      title="#crossBattle.choose#"
      close="close"
      onClose="onClose"
    >
      <node name="left" x={-306}>
        <EnemyPicture name="picture" size={[472, 412]} scale={0.72} y={112} />
        <Part part="ui/kit/cells/0" name="head_bg" size={[92, 92]} x={-118} y={14}>
          <node name="icon" size={[82, 82]}>
            <Sprite sizing="custom" />
          </node>
        </Part>
        {FACTS.map(([name, title], index) => (
          <ListRow name={name} size={[340, 46]} y={-66 - index * 50}>
            <Note text={title} align="left" x={-152} />
            <Value name="value" size={22} align="right" width={220} shrink x={152} />
          </ListRow>
        ))}
        <GreenButton
          name="general"
          text="#crossBattle.lookCloser#"
          size={[200, 54]}
          y={-232}
          click="onGeneralClick"
        />
      </node>
      <node name="right" x={190}>
        <Well size={[572, 448]} y={30} />
        <ScrollArea name="list" size={[540, 432]} layout="rows" spacing={10} y={30} />
      </node>
      <GoldButton
        name="confirm"
        text="#crossBattle.send#"
        size={[170, 58]}
        x={190}
        y={-236}
        click="onConfirmClick"
      />
    </DialogFrame>
  </node>
);
