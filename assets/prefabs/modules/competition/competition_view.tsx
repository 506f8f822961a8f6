/*
 * Builds the frame of the competition: night background, buttons along the lower edge, title
 * plaque, head bar and zone tabs. The component receives the schedule and fight pair prefabs.
 * "displays" is an empty full-size node placed after the background and before the buttons and
 * title, so what is put there covers the night but not the controls.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Layout, Sprite } from '@/engine';
import { CompetitionTitle } from '@/modules/competition/CompetitionTitle';
import { CompetitionView } from '@/modules/competition/CompetitionView';
import { INK, LowerEdge, Part, Plate, RoundButton, Text, Title, TopTabs, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import fightPair from './fight_pair_ui';
import schedule from './schedule_ui';

/**
 * Each entry is name, icon, handler and screen x. The name also makes the caption key, as in
 * #competition.button.own#, so renaming an entry needs a matching text. The places mirror each
 * other on a width of 1280: 186 and 1094, 306 and 974, and 66 with the red button at 1214.
 */
const BUTTONS = [
  ['schedule', 'calendar', 'onSchedule', 66],
  ['own', 'medal', 'onSelfReport', 186],
  ['battles', 'scroll', 'onBattleReport', 306],
  ['cheers', 'horn', 'onCheerReport', 974],
  ['rules', 'help', 'onRule', 1094],
] as const;

/**
 * Inside the title, "sign_up" and "over" start hidden because they take the same place as the
 * round name and number; showing one calls for hiding those. The zone tabs pair texts with names
 * by position, and start with -1, which is no tab's index.
 */
export default (
  <node name="competition_view" size="full">
    <CompetitionView _schedulePfb={schedule} _fightPairPfb={fightPair} />
    <BlockInput />
    <Pic path="ui/scenes/competition/night" size={[1600, 900]} />
    <LowerEdge {...onScreen(640, 650)} />
    <node name="displays" size="full" />
    <node name="buttons">
      {BUTTONS.map(([name, icon, click, x]) => (
        <RoundButton
          name={name}
          colour="green"
          radius={31}
          icon={icon}
          caption={`#competition.button.${name}#`}
          click={click}
          {...onScreen(x, 664)}
        />
      ))}
    </node>
    <RoundButton
      name="tool"
      colour="red"
      radius={31}
      icon="formation"
      caption="#competition.button.tool#"
      click="onTool"
      {...onScreen(1214, 664)}
    />

    <Part part="ui/kit/titlePlaque" name="title" size={[366, 62]} {...onScreen(640, 98)}>
      <CompetitionTitle />
      <node name="emblem" size={[44, 44]} x={-128} y={1}>
        <Sprite sizing="custom" />
      </node>
      <node name="round_name" size={[0, 48]} x={-34}>
        <Layout type="horizontal" reversed fits />
      </node>
      <node name="right" x={82} y={-1}>
        <Title text="#competition.round.before#" size={28} x={-28} />
        <node name="num" scale={0.8}>
          <Sprite />
        </node>
        <Title text="#competition.round.behind#" size={28} x={28} />
      </node>
      <Title name="sign_up" text="#competition.title.signup#" size={36} x={14} active={false} />
      <Title name="over" text="#competition.title.over#" size={36} x={14} active={false} />
      <Plate name="time" size={[150, 30]} y={-46}>
        <Pic path="ui/sign/hourglass" size={[22, 22]} x={-52} />
        <Value name="count_down" text="00:00:00" x={10} />
      </Plate>
      <Plate name="phase" size={[150, 30]} y={-78} active={false}>
        <Text name="text" size={20} color={INK.gold} />
      </Plate>
    </Part>
    <CommonHead title="#competition.title#" />
    <TopTabs
      name="zones"
      texts={['#competition.zone.1#', '#competition.zone.2#', '#competition.zone.3#']}
      names={['low', 'mid', 'high']}
      chosen={-1}
      check="onZone"
      {...onScreen(87, 91)}
    />
  </node>
);
