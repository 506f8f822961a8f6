import { BlockInput } from '@/engine';
import { RefineTipHelpPopView } from '@/modules/equipment/refine/RefineTipHelpPopView';
import { REFINE_LEVEL } from '@/rules/refining';
import { DialogFrame, Dim, Heading, Text } from '@/theme';

const WIDTH = 660;
const RULES = [
  ['初炼', `主公${REFINE_LEVEL}级以上可佩的装备，初次精炼随机得一条附加属性；佩饰可得两条。`],
  ['再炼', '已有属性的装备再次精炼，会得一条新属性。保留旧的，或换成新的，由主公定夺。'],
  ['锁定', '佩饰有两条属性时，须先锁定其一，再炼只改另一条。点选锁头可换锁。'],
] as const;

export default (
  <node name="refine_tip_healp_view" size="full">
    <RefineTipHelpPopView />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="container"
      size={[740, 460]}
      title="精炼说明"
      close="backBtn"
      onClose="disposeSelf"
    >
      {RULES.map(([title, text], index) => (
        <node name={`rule${index}`} y={130 - index * 126}>
          <Heading text={title} width={WIDTH} />
          <Text
            text={text}
            width={WIDTH - 32}
            lineHeight={30}
            align="left"
            x={16 - WIDTH / 2}
            y={-52}
          />
        </node>
      ))}
    </DialogFrame>
  </node>
);
