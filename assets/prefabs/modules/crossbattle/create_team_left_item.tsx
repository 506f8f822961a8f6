import { ProgressBar, ToggleGroup } from '@/engine';
import { CreateTeamLeftItem } from '@/modules/crossbattle/CreateTeamLeftItem';
import { GreenButton, Note, Part, Stripe, Text, Value, Well } from '@/theme';
import { KitTab } from '@/theme/KitTab';
import proItem from './raid_pro_item';

const STRIPES = [0, 62, 124];

const Mode = ({
  name,
  text,
  x,
  isOn,
}: {
  name: string;
  text: string;
  x: number;
  isOn?: boolean;
}) => (
  <Part part="ui/kit/tabs/top" name={name} size={[164, 46]} x={x}>
    <Text text={text} size={21} y={2} />
    <KitTab isChecked={isOn} />
  </Part>
);

export default (
  <Well name="create_team_left_item" size={[360, 278]}>
    <CreateTeamLeftItem _proPfb={proItem} />
    <node name="toggles" y={108}>
      <ToggleGroup check="onModeClick" />
      <Mode name="easy" text="#crossBattle.easy#" x={-86} isOn />
      <Mode name="hard" text="#crossBattle.hard#" x={86} />
    </node>
    {STRIPES.map((y) => (
      <Stripe size={[340, 31]} y={66 - y} />
    ))}
    <node name="objects" x={-86} y={66} />
    <Note text="#crossBattle.passed#" size={20} align="left" x={-162} y={-94} />
    <Value name="progress" size={20} align="right" x={-32} y={-94} />
    <Part part="ui/kit/barWell" name="progress_bg" size={[132, 14]} x={-97} y={-117}>
      <Part part="ui/kit/barFaces/gold" name="bar" size={[132, 14]} />
      <ProgressBar />
    </Part>
    <GreenButton
      name="flags"
      small
      text="#crossBattle.preview#"
      size={[70, 46]}
      x={14}
      y={-106}
      click="onFlags"
    />
    <GreenButton
      name="buy_times"
      small
      text="#crossBattle.buyTimes#"
      size={[112, 46]}
      x={112}
      y={-106}
      click="onBuyTimes"
    />
  </Well>
);
