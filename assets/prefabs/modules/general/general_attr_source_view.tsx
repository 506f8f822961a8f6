/*
 * Builds a table that splits three attributes by source, with one row per source and a last row
 * for the total. Each cell can be reached by its path, such as rows/level/attack, and shows 0
 * until it is filled.
 */
import { GeneralAttrSourceView } from '@/modules/general/GeneralAttrSourceView';
import { DialogFrame, Dim, INK, Note, Stripe, Text } from '@/theme';

/**
 * Node name, heading and x of a column; headings and cells share the x and so stay aligned.
 */
const COLUMNS = [
  ['leader', '统帅', -10],
  ['attack', '武力', 110],
  ['mental', '智力', 230],
] as const;

/**
 * Node name and title of a row, from top to bottom.
 */
const SOURCES = [
  ['base', '天资'],
  ['level', '等级与宴请'],
  ['tavern', '酒馆'],
  ['bonds', '结义'],
  ['horses', '战马'],
  ['total', '合计'],
] as const;
/**
 * Row height; stripes on every other row are 4 units lower.
 */
const STEP = 44;

export default (
  <node name="general_attr_source_view" size="full">
    <GeneralAttrSourceView />
    <Dim />
    <DialogFrame name="container" size={[640, 420]} title="属性来源" onClose="disposeSelf">
      {COLUMNS.map(([, title, x]) => (
        <Note text={title} size={20} color={INK.heading} x={x} y={128} />
      ))}
      <node name="rows" y={84}>
        {SOURCES.map(([source, title], row) => (
          <node name={source} y={-row * STEP}>
            {row % 2 === 0 && <Stripe size={[580, STEP - 4]} />}
            <Note text={title} size={20} align="left" x={-270} />
            {COLUMNS.map(([stat, , x]) => (
              <Text
                name={stat}
                text="0"
                size={22}
                color={source === 'total' ? INK.gain : INK.cream}
                x={x}
              />
            ))}
          </node>
        ))}
      </node>
    </DialogFrame>
  </node>
);
