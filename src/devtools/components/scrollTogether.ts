/** The columns scroll as one, so that what is compared stays side by side. */
const follow = ({ target }: Event) => {
  const columns = [...document.querySelectorAll("[data-testid=look]")];
  // followers raise scroll events, too: only the column under the mouse leads
  const leader = columns.find(column => column.matches(":hover"));
  if (!(target instanceof Element && leader?.contains(target))) {
    return;
  }
  const way: Array<number> = [];
  for (let inner = target; inner !== leader && inner.parentElement; inner = inner.parentElement) {
    way.unshift([...inner.parentElement.children].indexOf(inner));
  }
  const progress = target.scrollTop / (target.scrollHeight - target.clientHeight) || 0;
  for (const column of columns.filter(other => other !== leader)) {
    const twin = way.reduce<Element | undefined>((outer, index) => outer?.children[index], column);
    if (twin) {
      twin.scrollTop = progress * (twin.scrollHeight - twin.clientHeight);
    }
  }
};

export const scrollTogether = () => {
  document.addEventListener("scroll", follow, true);
  return () => document.removeEventListener("scroll", follow, true);
};
