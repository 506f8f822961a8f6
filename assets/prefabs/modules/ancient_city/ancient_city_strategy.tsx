/*
 * Lists up to five guides for a country chosen by radio buttons, with a button in each row to
 * watch the record. Country 1 is checked at the start.
 */
import { Layout } from '@/engine';
import { StrategyView } from '@/modules/ancient_city/reward/StrategyView';
import { Dim, GreenButton, ListRow, Quiet, Radio, RadioGroup, Text } from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/** Names of the countries, by their numbers from 1. */
const COUNTRIES = ['蜀', '吴', '魏'];
/**
 * Zero-based, and passed on by the record buttons, whereas the countries pass 1 to 3.
 */
const ROWS = [0, 1, 2, 3, 4];

/**
 * The list starts with no height and grows down from y = 118; five rows take 5 * 56 + 4 * 6 = 304.
 * The note for an empty list lies over the same area.
 */
export default (
  <node name="ancient_city_strategy" size="full">
    <StrategyView _commonFirstUI={frame} />
    <Dim />
    <node name="bg" />
    <RadioGroup name="countries" y={150}>
      {COUNTRIES.map((name, index) => (
        <Radio
          name={`country_${index + 1}`}
          text={`${name}国`}
          isChecked={index === 0}
          check={`onCountryClick:${index + 1}`}
          x={-190 + index * 170}
        />
      ))}
    </RadioGroup>
    <node name="mid_layout" size={[600, 0]} anchor={[0.5, 1]} y={118}>
      <Layout fits spacing={6} />
      {ROWS.map((index) => (
        <ListRow size={[600, 56]}>
          <Text name="label" size={22} align="left" x={-272} />
          <GreenButton
            small
            name="record"
            text="#ancientCity.guide.watch#"
            x={230}
            click={`onRecordClick:${index}`}
          />
        </ListRow>
      ))}
    </node>
    <Quiet name="empty" text="#ancientCity.guide.none#" scale={0.58} y={-20} />
  </node>
);
