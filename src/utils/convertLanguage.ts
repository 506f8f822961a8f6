import { Label, type Node, RichText, TEXT_FONT } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

const OUTLINE = { outlineColor: 0x000000, outlineWidth: 1 };

/**
 * Gives the texts of a screen their words, and its labels an outline and the loaded font. A text is laid
 * out as its id between two "#".
 */
export function convertLanguage(node: Node, outline: boolean): void {
  for (const richText of node.getComponentsInChildren(RichText)) {
    richText.text = textOf(richText.text);
  }
  for (const label of node.getComponentsInChildren(Label)) {
    label.change({
      text: textOf(label.text),
      fontFamily: fontOf(label),
      ...(outline && !label.outlineWidth && OUTLINE),
    });
  }
}

/** The text behind "#id#"; the id stays as long as there are no texts at all. */
function textOf(text: string): string {
  if (text.length <= 2 || !text.startsWith('#') || !text.endsWith('#')) {
    return text;
  }
  const { localText, preLoaded } = StaticData.instance;
  const texts = localText ?? preLoaded;
  return texts ? texts.getLangById(text.slice(1, -1)) : text;
}

function fontOf({ fontFamily }: Label): string {
  const font = StaticData.instance.curUseFont;
  return font && fontFamily === TEXT_FONT ? `'${font.family}', ${TEXT_FONT}` : fontFamily;
}
