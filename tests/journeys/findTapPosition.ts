/**
 * Runs in the page. The button of a `PressRow` lies under what the row shows: gives a place on the row, from its corner,
 * where a finger meets none of its other controls; nothing for any other element.
 */
export const findTapPosition = (button: Element): { x: number; y: number } | undefined => {
  const row = button.parentElement;
  // A page that needn't move stays: some hide their heads while they are scrolled.
  const isInView = ({ top, height }: DOMRect): boolean => top + height / 2 > 0 && top + height / 2 < innerHeight;
  if (!isInView(button.getBoundingClientRect())) button.scrollIntoView({ block: 'center' });
  const { x, y, width, height } = button.getBoundingClientRect();
  const middle = document.elementFromPoint(x + width / 2, y + height / 2);
  if (!row || !middle || middle === row || button.contains(middle) || !row.contains(middle)) return undefined;
  const controls = 'button, a, input, [role=button], [role=checkbox], [role=radio], [role=switch], [role=link]';
  const steps = [0.5, 0.4, 0.6, 0.3, 0.7, 0.2, 0.8, 0.1, 0.9];
  return steps
    .flatMap((down) => steps.map((along) => ({ x: width * along, y: height * down })))
    .find((place) => {
      const met = document.elementFromPoint(x + place.x, y + place.y);
      const control = met?.closest(controls);
      return met && row.contains(met) && (!control || control === button || !row.contains(control));
    });
};
