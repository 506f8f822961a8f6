/*
 * Builds the dialog that explains the event, with its rules and its prizes as two scroll areas
 * under a pair of tabs. Both areas take the same place on the paper, so one has to be hidden while
 * the other shows. The view component gets the paths of the ten prize rows, which start inactive.
 */
import { BorrowArrowNoticeView } from '@/modules/borrow_arrow/BorrowArrowNoticeView';
import { DialogFrame, Dim, ON_PAPER, Paper, Rich, ScrollArea, Text, TopTabs, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Width the dialog parts are measured from: texts are 668 wide and start at -334, which leaves 16
 * free on both sides.
 */
const WIDTH = 700;
const LIST = { size: [WIDTH + 12, 376], y: -40 } as const;
/** Rows for the prizes of the event. */
const ROWS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * The paths in _rewards must match the rewards area and its row names; rows and paths both come
 * from ROWS, so their numbers stay in step.
 */
export default (
  <node name="borrow_arrow_notice_view" size="full">
    <BorrowArrowNoticeView
      _rewards={ROWS.map((row) => `panel/rewards/view/content/reward_${row}`)}
    />
    <Dim />
    <DialogFrame
      name="panel"
      size={[WIDTH + 100, 566]}
      y={-22}
      title="#borrow.arrow.notice.title#"
      onClose="onClose"
    >
      <TopTabs
        name="tabs"
        texts={['#borrow.arrow.notice.rules#', '#borrow.arrow.notice.prizes#']}
        check="onTab"
        x={-310}
        y={212}
      />
      <Value name="merit" size={22} align="right" width={300} shrink x={350} y={212} />
      <Paper size={[WIDTH + 52, 420]} y={-38} />
      <Pic path="images/BorrowArrow/ship/ui_boat_6" size={[300, 190]} x={206} y={-146} />
      <ScrollArea name="notice" {...LIST}>
        <Text
          name="text"
          text="#borrow.arrow.notice#"
          size={21}
          {...ON_PAPER}
          width={WIDTH - 32}
          lineHeight={33}
          align="left"
          x={16 - WIDTH / 2}
        />
      </ScrollArea>
      <ScrollArea name="rewards" spacing={16} {...LIST}>
        {ROWS.map((row) => (
          <Rich
            name={`reward_${row}`}
            size={21}
            color={ON_PAPER.color}
            width={WIDTH - 32}
            lineHeight={31}
            align="left"
            active={false}
            x={16 - WIDTH / 2}
          />
        ))}
      </ScrollArea>
    </DialogFrame>
  </node>
);
