/** Opens an outside address beside the game; the page there gets no hold on the game's own. */
export function openPage(address: string): void {
  window.open(address, '_blank', 'noopener');
}
