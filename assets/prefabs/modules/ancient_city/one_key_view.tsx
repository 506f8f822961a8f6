/*
 * Dialog to set up a one-key exploration. The city's picture stands on the left; on the right are
 * the number of rounds, a scrolling list of options and the start button. The options come in two
 * groups: check boxes that can be ticked freely, and four silks of which a toggle group lets one
 * be chosen.
 */
import { Sprite, ToggleGroup } from '@/engine';
import { AncientCityOneKeyView } from '@/modules/ancient_city/one_key/AncientCityOneKeyView';
import {
  CheckBox,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  Note,
  Part,
  Radio,
  ScrollArea,
  StepButton,
  Text,
  Title,
} from '@/theme';

/**
 * Outer size of the picture's frame; the picture itself is 14 smaller both ways.
 */
const LEAF = [292, 560] as const;
/**
 * Middle and width of the right-hand column, which spans x = -124 to 436 in the dialog.
 */
const COLUMN = { x: 156, width: 560 } as const;
const LINE = 44;
/**
 * The boxes start 30 in from the column's left edge: 30 - 280 = -250.
 */
const LEFT = 30 - COLUMN.width / 2;
/**
 * Node name, then the end of the text's key: times.buy gives #ancientCity.oneKey.times.buy#. The
 * group's height follows the number of entries.
 */
const CHOICES = [
  ['buy_times', 'times.buy'],
  ['enter_secret', 'room'],
  ['agree_challenge', 'challenge'],
  ['jade_merchant', 'jade'],
  ['gold_merchant', 'gold'],
] as const;
/**
 * Two to a line: silks 0 and 1 on the first, 2 and 3 on the second. The group's height is fixed at
 * two lines, so a fifth silk would need more.
 */
const SILKS = [0, 1, 2, 3];

const lineAt = (line: number) => -56 - line * LINE;

export default (
  <node name="one_key_view" size="full">
    <AncientCityOneKeyView />
    <Dim />
    <DialogFrame name="panel" size={[940, 616]} title="#ancientCity.oneKey#" onClose="onClose">
      <node name="picture" size={[LEAF[0] - 14, LEAF[1] - 14]} x={-302}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/pictureFrame" size={LEAF} x={-302} />
      <Part part="ui/kit/panelPlain" name="city_name" size={[56, 184]} x={-408} y={172}>
        <Title name="label" size={32} lineHeight={38} x={1} />
      </Part>
      <node name="exp_time_parent" x={COLUMN.x} y={228}>
        <Note name="choose" text="#ancientCity.oneKey.times#" size={22} align="left" x={-270} />
        <StepButton name="left" part="stepMinus" click="onExploreNumClick:-1" x={-90} />
        <Text name="nums" text="1" size={30} x={-20} />
        <StepButton name="right" part="stepPlus" click="onExploreNumClick:1" x={50} />
        <GreenButton
          small
          name="max"
          text="#ancientCity.oneKey.max#"
          size={[86, 44]}
          x={134}
          click="onMaxClick"
        />
      </node>
      <ScrollArea name="scroll" size={[COLUMN.width, 404]} x={COLUMN.x} y={-8}>
        <node name="option_1" size={[COLUMN.width, 42 + CHOICES.length * LINE]} anchor={[0.5, 1]}>
          <Heading name="mid_tip" text="#ancientCity.oneKey.way#" width={540} y={-16} />
          {CHOICES.map(([name, text], line) => (
            <CheckBox
              name={name}
              text={`#ancientCity.oneKey.${text}#`}
              textWidth={COLUMN.width - 80}
              check="onChoice"
              x={LEFT}
              y={lineAt(line)}
            />
          ))}
        </node>
        <node name="option_2" size={[COLUMN.width, 42 + 2 * LINE]} anchor={[0.5, 1]}>
          <ToggleGroup />
          <Heading name="mid_tip" text="#ancientCity.oneKey.silk#" width={540} y={-16} />
          {SILKS.map((silk) => (
            <Radio
              name={`silk_${silk}`}
              text={`#ancientCity.oneKey.silk${silk}#`}
              textWidth={220}
              check={`onSilk:${silk}`}
              x={LEFT + (silk % 2) * 270}
              y={lineAt(Math.floor(silk / 2))}
            />
          ))}
        </node>
      </ScrollArea>
      <node name="bottom_parent" x={COLUMN.x} y={-252}>
        <GoldButton
          name="one_key"
          text="#ancientCity.oneKey.start#"
          size={[220, 60]}
          click="onExplore"
        />
      </node>
    </DialogFrame>
  </node>
);
