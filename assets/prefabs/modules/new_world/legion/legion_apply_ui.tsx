/*
 * Builds the page where applications to join a legion are handled: a queue of three figures on the
 * left and a scrolled list on the right. The imported row goes to LegionApplyView as _appleItem,
 * so its offsets and the headings here must agree. The figures and the empty-list message start
 * inactive, and the bottom bar refuses or agrees to the whole list at once.
 */
import { onPage } from '@/core/common/onPage';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { TradePlace } from '@/core/common/TradePlace';
import { ScrollView } from '@/engine';
import { Standing } from '@/modules/arena/Standing';
import { Board } from '@/modules/new_world/legion/Board';
import { LegionApplyView, STEP } from '@/modules/new_world/legion/LegionApplyView';
import { GoldButton, ListArea, Quiet, RedButton } from '@/theme';
import row from './legion_apply_item';

/**
 * Left edge handed to the board; the list itself starts at 943 - 310 = 633, eleven further in.
 */
const LEFT = 622;
const MIDDLE = 943;
/**
 * Page x of the headings, matched to the row's offsets from MIDDLE: level 943 - 42 = 901, power
 * 943 + 44 = 987.
 */
const COLUMNS = [
  ['#legion.member.name#', 736],
  ['#legion.rank.level#', 901],
  ['#legion.apply.power#', 987],
] as const;
/** Figures of the queue; the last ones are drawn behind the first. */
const QUEUE = [
  [2, 0.78, 486, 556],
  [1, 0.9, 358, 590],
  [0, 1.06, 196, 640],
] as const;

/**
 * The list height is a multiple of the view's STEP, so it follows when STEP changes; the nobody
 * message has the same centre as the list.
 */
export default (
  <TradePlace name="legion_apply_ui" scene="ui/scenes/legion/camp">
    <LegionApplyView _appleItem={row} />
    <node name="centerPanel">
      <node name="queue">
        {QUEUE.map(([place, scale, x, y]) => (
          <Standing name={`${place}`} scale={scale} active={false} {...onPage(x, y)} />
        ))}
      </node>
      <node name="content">
        <Board columns={COLUMNS} left={LEFT} />
        <ListArea name="scroll" size={[620, 7 * STEP]} {...onPage(MIDDLE, 396)}>
          <ScrollView horizontal={false} vertical />
          <ReuseScrollCtl />
        </ListArea>
        <Quiet
          name="nobody"
          text="#legion.apply.none#"
          way="#legion.recruit.title#"
          click="onRecruit"
          scale={0.58}
          active={false}
          {...onPage(MIDDLE, 396)}
        />
        <node name="bottomBar">
          <RedButton
            name="refuse_all_btn"
            text="#legion.apply.refuse.all#"
            size={[180, 52]}
            click="onRefuseAll"
            {...onPage(832, 665)}
          />
          <GoldButton
            name="agree_all_btn"
            text="#legion.apply.agree.all#"
            size={[180, 52]}
            click="onAgreeAll"
            {...onPage(1054, 665)}
          />
        </node>
      </node>
    </node>
  </TradePlace>
);
