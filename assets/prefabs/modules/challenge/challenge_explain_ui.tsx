/*
 * Explains the contests in one scroll area: first the paragraphs of `RULES`, then a striped table
 * of rewards. The table takes its row and column counts from `ChallengeExplainView`. Here just the
 * `TITLES` column gets text; the other cells start empty.
 */
import {
  ChallengeExplainView,
  PRIZE_COLUMNS,
  PRIZE_ROWS,
  TITLES,
} from '@/modules/challenge/ChallengeExplainView';
import { DialogFrame, Dim, INK, Note, ScrollArea, Stripe, Text } from '@/theme';

const STEP = 118;
/**
 * Entry 0 is the column's caption and falls on row 0, which has the heading colour. The list needs
 * an entry for each of the `PRIZE_ROWS`, since it is read by row number.
 */
const HONOURS = ['称号', '武魁', '亚魁', '四杰', '八骏', '虎将', '骁将', '勇士'];
const RULES = [
  '争霸赛：报名时挑一面战旗攻擂，胜者占席。前排守军较弱，出战的是主将。',
  '国王战：报名即可入席，各家大军以默认阵型对决。',
  '八强产生后可为一人助威。他若晋级四强、杀入决赛，都有奖励可领。',
  '六十四席两两相争，直到决出冠军。下面的奖励在您止步时随信送达。',
];

export default (
  <node name="challenge_explain_ui" size="full">
    <ChallengeExplainView />
    <Dim />
    <DialogFrame
      name="body"
      size={[820, 590]}
      title="#cup.rules.title#"
      close="close"
      onClose="close"
    >
      <ScrollArea name="contents" size={[760, 490]} spacing={8} y={-14}>
        {RULES.map((rule) => (
          <Note text={rule} align="left" size={20} width={740} lineHeight={30} x={-370} />
        ))}
        <node name="rewards" size={[740, PRIZE_ROWS * 42]}>
          {Array.from({ length: PRIZE_ROWS }, (_, row) => (
            <Stripe size={[736, 40]} y={((PRIZE_ROWS - 1) / 2 - row) * 42}>
              {Array.from({ length: PRIZE_COLUMNS }, (_, column) => (
                <Text
                  text={column === TITLES ? HONOURS[row] : ''}
                  size={20}
                  color={row === 0 ? INK.heading : INK.cream}
                  x={(column - (PRIZE_COLUMNS - 1) / 2) * STEP}
                />
              ))}
            </Stripe>
          ))}
        </node>
      </ScrollArea>
    </DialogFrame>
  </node>
);
