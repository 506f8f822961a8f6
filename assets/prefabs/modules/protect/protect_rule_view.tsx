/*
 * A help board that lists the rules of nobility first and then one line for each title. Titles
 * count from 0 for hatPicture, but their text keys count from 1, hence title + 1.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { hatPicture } from '@/modules/protect/hats';
import { ProtectRuleView } from '@/modules/protect/ProtectRuleView';
import { TITLES } from '@/rules/nobility';
import { Dim, Heading, ON_PAPER, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Line offsets are written from the left edge and turned into distances from the middle: a hat at
 * 50 gets x = 50 - 350 = -300.
 */
const WIDTH = 700;
/**
 * Yields #nobility.rule.1# to #nobility.rule.6#; a further rule needs its number here and its
 * text.
 */
const RULES = [1, 2, 3, 4, 5, 6].map((number) => `#nobility.rule.${number}#`);

/** A title with its hat, and what it means to bear it. */
const Title = ({ title }: { title: number }) => (
  <node size={[WIDTH, 44]}>
    <Pic path={hatPicture(title)} size={[64, 50]} x={50 - WIDTH / 2} />
    <Text
      text={`#nobility.level.level${title + 1}#`}
      size={22}
      {...ON_PAPER}
      align="left"
      x={104 - WIDTH / 2}
    />
    <Text
      text={`#nobility.level.desc${title + 1}#`}
      {...ON_PAPER}
      align="left"
      width={470}
      shrink
      x={212 - WIDTH / 2}
    />
  </node>
);

/**
 * The cross is named btn_close, and closing calls disposeSelf.
 */
export default (
  <node name="protect_rule_view" size="full">
    <ProtectRuleView />
    <Dim />
    <HelpBoard name="bg" title="#60312#" close="btn_close" onClose="disposeSelf">
      <HelpSection texts={RULES} />
      <Heading text="#nobility.titles#" width={WIDTH} />
      {Array.from({ length: TITLES }, (_, title) => (
        <Title title={title} />
      ))}
    </HelpBoard>
  </node>
);
