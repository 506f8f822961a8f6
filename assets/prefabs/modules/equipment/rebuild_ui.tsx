/*
 * Builds the page on which equipment is rebuilt and the outcome is kept or changed.
 * IntensifyRebuildView gets the list prefab, while IntensifyRebuildBox sits on rebuild_box and
 * gets paths to the work button and the three rate wells. The player picks one of two ways through
 * toggles that report their type, then starts the work with the gold button. The keep and change
 * buttons belong to the result group, so they show and hide together with the rates.
 */
import { onPage } from '@/core/common/onPage';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { Toggle, ToggleGroup } from '@/engine';
import { SmithyPage } from '@/modules/equipment/com/SmithyPage';
import { IntensifyRebuildBox } from '@/modules/equipment/rebuild/IntensifyRebuildBox';
import { IntensifyRebuildView } from '@/modules/equipment/rebuild/IntensifyRebuildView';
import { RateChange } from '@/modules/equipment/rebuild/RateChange';
import { SlotPlace } from '@/modules/equipment/rebuild/SlotPlace';
import {
  GoldButton,
  GreenButton,
  ItemFrame,
  Note,
  Part,
  RedButton,
  Text,
  Value,
  Well,
} from '@/theme';
import detail from './equipment_detail';
import itemList from './rebuild_item_list';

/**
 * Each row pairs a node name with a title. The name is used twice, for the well and for the path
 * handed to IntensifyRebuildBox, so both stay in step. The index gives x as 204 * (index - 1),
 * that is -204, 0 and 204.
 */
const RATE_ROWS = [
  ['bj', '#49#'],
  ['fj', '#51#'],
  ['js', '#52#'],
] as const;

/** A way to rebuild, and its price. */
const Way = ({ name, title, value = '', type, x }: WayProps) => (
  <Well name={name} size={[298, 50]} x={x}>
    <Part part="ui/kit/radio" name="box" x={-124} />
    <Part part="ui/kit/radioDot" name="checkmark" x={-124} />
    <Text name="name" text={title} align="left" x={-98} />
    <Value name="value" text={value} align="right" x={134} />
    <Toggle check={`tgSelect:${type}`} pressScale={1} />
  </Well>
);

/**
 * Describes one choice in the toggle group; the price is the only optional part.
 */
interface WayProps {
  name: string;
  title: string;
  /**
   * When left out, the price text starts empty, as it does for the gold way.
   */
  value?: string;
  /**
   * Written into the toggle's check string after the handler name tgSelect, so the enum's value is
   * what tells the two ways apart.
   */
  type: RebuildType;
  x: number;
}

/**
 * The paths given to IntensifyRebuildBox begin below rebuild_box, the node it sits on, not at the
 * page's root. The hint and the rate wells lie at almost the same height, 70 and 72, and would
 * overlap if shown together. ToggleGroup has to stay on the parent of both ways to tie them into a
 * single choice.
 */
export default (
  <SmithyPage name="rebuild_ui">
    <IntensifyRebuildView _prefabItemList={itemList} />
    <node name="rebuild_box">
      <IntensifyRebuildBox
        _workBtn="board/btn_rebuild"
        _rateRows={RATE_ROWS.map(([name]) => `board/rebuild_result/rebuild_attr/${name}`)}
      />
      <SlotPlace />
      <ItemFrame name="oblation" size={84} {...onPage(420, 430)} active={false} />
      <Part part="ui/kit/panelPlain" name="board" size={[642, 236]} {...onPage(631, 590)}>
        <Note name="hint" width={580} lineHeight={30} y={70} />
        <node name="rebuild_result">
          <node name="rebuild_attr" y={72}>
            {RATE_ROWS.map(([name, title], index) => (
              <Well name={name} size={[196, 62]} x={204 * (index - 1)}>
                <RateChange />
                <Note text={title} y={15} />
                <Text name="val" align="right" width={64} shrink x={-34} y={-12} />
                <Part part="ui/kit/arrow" size={[16, 16]} x={-20} y={-12} />
                <Text name="add_val" align="left" width={92} shrink x={-6} y={-12} />
              </Well>
            ))}
          </node>
          <GreenButton
            name="btn_keep"
            text="#smithy.keep#"
            size={[136, 56]}
            click="_btnEquipmentKeepCallback"
            x={-232}
            y={-66}
          />
          <RedButton
            name="btn_change"
            text="#smithy.change#"
            size={[136, 56]}
            click="_btnEquipmentChangeCallback"
            x={-84}
            y={-66}
          />
        </node>
        <node name="tgSelect" y={8}>
          <ToggleGroup />
          <Way
            name="normal"
            title="#smithy.way0#"
            value="#smithy.silver#"
            type={RebuildType.NORMAL_REBUILD}
            x={-153}
          />
          <Way name="gold" title="#smithy.way3#" type={RebuildType.GOLD_REBUILD} x={153} />
        </node>
        <GoldButton
          name="btn_rebuild"
          text="#smithy.rebuild#"
          size={[270, 64]}
          click="_btnEqRebuildCallback"
          x={158}
          y={-66}
        />
      </Part>
    </node>
    <node name="list_box" {...onPage(157, 416)} />
    <node name="detail_box" {...onPage(1116, 416)}>
      {detail}
    </node>
  </SmithyPage>
);
