/*
 * Shows the age advice for the game as a column of paragraphs in a dialog.
 */
import { Layout } from '@/engine';
import { AgeTipView } from '@/modules/login/AgeTipView';
import { DialogFrame, Dim, Text, Well } from '@/theme';

/**
 * Each entry becomes its own text node, named label1 to label5 by its order here.
 */
const LINES = [
  '本游戏适合年满12周岁的用户使用。',
  '本游戏是以三国历史为背景的策略游戏，画面为水墨绘卷风格，情节与人物均有艺术加工，请勿与史实混同。',
  '未成年人须在监护人陪同下登录，并遵守每日时长与消费的限制。',
  '游戏中有文字聊天，系统会过滤不当言论，也请玩家彼此尊重。',
  '经营城池、布阵对战可以锻炼统筹与思考的能力，并增进对历史的了解。',
];

/**
 * The Layout stacks the texts. They are aligned left, so x is -305, half of the width 610, to
 * centre the column.
 */
export default (
  <node name="age_tip_view" size="full">
    <AgeTipView />
    <Dim />
    <DialogFrame name="container" title="适龄提示" size={[720, 480]} onClose="disposeSelf">
      <Well name="labelContent" size={[672, 390]} y={-16}>
        <Layout paddingTop={24} spacing={16} />
        {LINES.map((text, index) => (
          <Text
            name={`label${index + 1}`}
            text={text}
            width={610}
            lineHeight={32}
            align="left"
            x={-305}
          />
        ))}
      </Well>
    </DialogFrame>
  </node>
);
