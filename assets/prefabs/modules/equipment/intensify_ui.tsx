/*
 * Builds the page on which a flag or a piece of equipment is raised by a step. IntensifyView gets
 * the list prefab, the middle box holds the board, and the detail prefab is nested directly in its
 * own box. The board carries two groups, flag and equipment, which occupy the same area and would
 * cover each other if both were active. Clicks name their handlers as strings, so a renamed method
 * has to be changed here as well.
 */
import { onPage } from '@/core/common/onPage';
import { Picture, type PrefabContent } from '@/engine';
import { AnvilPlace, SmithyPage } from '@/modules/equipment/com/SmithyPage';
import { FlagStep } from '@/modules/equipment/FlagStep';
import { IntensifyMiddleBox } from '@/modules/equipment/IntensifyMiddleBox';
import { IntensifyView } from '@/modules/equipment/IntensifyView';
import {
  Bar,
  Chip,
  GoldButton,
  GreenButton,
  INK,
  Note,
  Panel,
  Part,
  RedButton,
  Text,
  Title,
  Value,
  Well,
} from '@/theme';
import detail from './equipment_detail';
import itemList from './intensify_item_list';

/** A value now and after the step. */
const Gain = ({ name, title = '', x }: { name: string; title?: string; x: number }) => (
  <Well name={name} size={[196, 62]} x={x} y={58}>
    <Note name="title" text={title} y={15} />
    <Text name="now" align="right" width={82} shrink x={-12} y={-12} />
    <Part part="ui/kit/arrow" size={[16, 16]} y={-12} />
    <Text name="next" color={INK.gain} align="left" width={82} shrink x={12} y={-12} />
  </Well>
);

/**
 * The icon keeps its distance from the chip's left edge whatever the width, and the text takes
 * what remains. With width 180 the icon sits at 18 - 90 = -72 and ends at -57; the text is 134
 * wide around 14, so it runs from -53 to 81, inside the edge at 90.
 */
const Price = ({ name, picture, width, x }: PriceProps) => (
  <Chip name={name} size={[width, 34]} x={x} y={4}>
    <node size={[30, 30]} x={18 - width / 2}>
      <Picture sizing="custom" path={picture} />
    </node>
    <Value name="value" width={width - 46} shrink x={14} />
  </Chip>
);

/**
 * The chips differ only in these four props; height, y and icon size are fixed above.
 */
interface PriceProps {
  /**
   * Becomes the node's name, so it has to differ from its siblings' names within the same group.
   */
  name: string;
  picture: string;
  /**
   * Has to stay above 46, since the text gets width - 46. The narrowest use, 94, leaves it 48.
   */
  width: number;
  x: number;
}

/** The chances of a flag's step, or what it gives. */
const Chance = ({ name, title, x, children }: ChanceProps) => (
  <Well name={name} size={[196, 62]} x={x} y={58}>
    <Note text={title} align="left" x={-86} y={14} />
    <Text name="value" align="right" width={100} shrink x={86} y={14} />
    {children}
  </Well>
);

/**
 * Two wells use these props, and each passes a bar as its child.
 */
interface ChanceProps {
  name: string;
  title: string;
  x: number;
  /**
   * Placed in the well's own coordinates, below the title and value at y 14; the bars passed in
   * sit at -14.
   */
  children?: PrefabContent;
}

/**
 * In both groups the three wells stand at -204, 0 and 204; at 196 wide they leave gaps of 8. The
 * effect well gets no title, so its title node starts empty. The buttons btn_intensify and
 * btn_shop share one place and size, and btn_shop starts inactive so that just one of them shows
 * at first. The node list_box is empty here and only fixes where a list would stand.
 */
export default (
  <SmithyPage name="intensify_ui">
    <IntensifyView _prefabItemList={itemList} />
    <node name="middle_box">
      <IntensifyMiddleBox />
      <AnvilPlace />
      <Part part="ui/kit/tooltip" name="name" size={[62, 250]} {...onPage(348, 272)}>
        <Title name="value" size={34} lineHeight={40} />
      </Part>
      <Panel name="board" size={[642, 204]} {...onPage(631, 606)}>
        <Title name="level_full" text="#smithy.full#" />
        <node name="flag">
          <FlagStep />
          <Chance name="success" title="#1577#" x={-204}>
            <Bar name="bar" colour="green" width={172} height={10} y={-14} />
          </Chance>
          <Chance name="injure" title="#1578#" x={0}>
            <Bar name="bar" colour="red" width={172} height={10} y={-14} />
          </Chance>
          <Well name="next" size={[196, 62]} x={204} y={58}>
            <Note text="#smithy.next#" y={15} />
            <Text name="value" color={INK.gain} width={180} shrink y={-12} />
          </Well>
          <Note text="#smithy.cost#" align="left" x={24} y={4} />
          <Price name="cost" picture="images/common/icon/res_38" width={180} x={172} />
          <GoldButton
            name="upgrade"
            text="#smithy.raise#"
            size={[270, 64]}
            click="_btnUpdateFlagCallback"
            x={158}
            y={-54}
          />
        </node>
        <node name="equipment">
          <Gain name="level" title="#smithy.level#" x={-204} />
          <Gain name="effect" x={0} />
          <Gain name="soldiers" title="#50#" x={204} />
          <node name="back" x={-244} y={5}>
            <Note text="#smithy.back#" align="left" x={-56} y={-1} />
            <node size={[28, 28]}>
              <Picture sizing="custom" path="images/common/icon/res_1" />
            </node>
            <Value name="value" align="left" x={20} />
          </node>
          <Note text="#smithy.cost#" align="left" x={24} y={4} />
          <Price name="money" picture="images/common/icon/res_1" width={128} x={134} />
          <Price name="jade" picture="images/common/icon/res_16" width={94} x={252} />
          <GreenButton
            name="btn_down"
            text="#smithy.down#"
            size={[136, 52]}
            click="_btnDownCallback"
            x={-232}
            y={-52}
          />
          <GreenButton
            name="btn_one_key_down"
            text="#smithy.downAll#"
            size={[146, 52]}
            click="onOneKeyDown"
            x={-84}
            y={-52}
          />
          <GoldButton name="btn_intensify" text="#smithy.raise#" size={[270, 64]} x={158} y={-54} />
          <RedButton
            name="btn_shop"
            text="#smithy.raiseShop#"
            size={[270, 64]}
            click="_onShop"
            active={false}
            x={158}
            y={-54}
          />
        </node>
      </Panel>
    </node>
    <node name="list_box" {...onPage(157, 416)} />
    <node name="detail_box" {...onPage(1116, 416)}>
      {detail}
    </node>
  </SmithyPage>
);
