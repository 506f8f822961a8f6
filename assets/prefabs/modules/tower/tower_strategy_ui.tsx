/*
 * Lays out the guide panel: three country toggles above a scrolling list, with a note for when
 * nobody is listed. TowerStrategyView receives the list row as a prefab, and tower_ui in turn
 * hands this whole panel to its own view. The frame and the exit button both close through
 * closeMySelf.
 */
import { BELOW } from '@/core/common/onPage';
import { TowerStrategyView } from '@/modules/tower/TowerStrategyView';
import {
  DialogFrame,
  Dim,
  Divider,
  GreenButton,
  Note,
  Radio,
  RadioGroup,
  ScrollArea,
} from '@/theme';
import guide from './tower_guide_item';

/**
 * The place in this list, counted from 1, names the toggle and is the argument of countryToggle:
 * #1259# becomes toggle2 and countryToggle:2.
 */
const COUNTRIES = ['#1258#', '#1259#', '#1260#'];

/**
 * The root starts inactive, with the first country already checked.
 */
export default (
  <node name="tower_strategy_ui" size={[1600, 900]} y={BELOW} active={false}>
    <TowerStrategyView _guideItem={guide} />
    <Dim />
    <DialogFrame name="box_bg" titleName="name" size={[500, 530]} onClose="closeMySelf">
      <RadioGroup name="country_toggle" y={190}>
        {COUNTRIES.map((text, index) => (
          <Radio
            name={`toggle${index + 1}`}
            text={text}
            textWidth={60}
            isChecked={index === 0}
            check={`countryToggle:${index + 1}`}
            x={(index - 1) * 130 - 16}
          />
        ))}
      </RadioGroup>
      <Divider name="line" width={430} y={160} />
      <ScrollArea name="strategy_list" size={[430, 300]} y={0} />
      <Note name="nobody" text="#tower.guide.none#" active={false} />
      <Note text="#1240#" y={-172} />
      <GreenButton name="exit" text="#1853#" size={[160, 52]} y={-214} click="closeMySelf" />
    </DialogFrame>
  </node>
);
