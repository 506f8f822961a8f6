/**
 * Puts a text on the clipboard, from within a tap; says whether it worked. A text is selected and copied like by
 * hand, since browsers offer the clipboard itself to secure pages only.
 */
export function copyText(text: string): boolean {
  const area = document.createElement('textarea');
  area.value = text;
  area.readOnly = true;
  area.style.cssText = 'position:absolute;left:-9999px;font-size:12pt';
  document.body.appendChild(area);
  const selection = document.getSelection();
  const selected = selection && selection.rangeCount > 0 ? selection.getRangeAt(0) : null;
  area.select();
  area.setSelectionRange(0, text.length);
  const isCopied = runCopy();
  area.remove();
  if (selected) {
    selection?.removeAllRanges();
    selection?.addRange(selected);
  }
  return isCopied;
}

function runCopy(): boolean {
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  }
}
