/** What a person sees on the phone, and presses. */

/** They cover all the rest. */
const WINDOWS = ["RCTModalHostView", "RNSFullWindowOverlay"];

const fits = (text, name) => (name instanceof RegExp ? name.test(text) : text === name);

export const createScreen = views => {
  const isHidden = view => {
    const props = views.propsOf(view);
    const shifts = (props.transform ?? []).map(({ translateY = 0 }) => translateY);
    return (
      props.display === "none" ||
      props.accessibilityElementsHidden === true ||
      props.importantForAccessibility === "no-hide-descendants" ||
      // a screen that another covers, or what lies below the lower edge
      (view.name === "RNSScreen" && props.activityState === 0) ||
      shifts.some(shift => shift >= views.size.height)
    );
  };

  /** every view on the screen with those around it, the nearest first; what lies on top comes last */
  const all = () => {
    const found = [];
    const add = (view, around) => {
      if (!isHidden(view)) {
        found.push({ view, around });
        for (const child of views.childrenOf(view)) {
          add(child, [view, ...around]);
        }
      }
    };
    for (const view of views.drawn()) {
      add(view, []);
    }
    const cover = found.findLast(({ view }) => WINDOWS.includes(view.name))?.view;
    return cover ? found.filter(({ around }) => around.includes(cover)) : found;
  };
  const textOf = view =>
    view.name === "RCTRawText" ? view.props.text : views.childrenOf(view).map(textOf).join("");
  const isText = ({ name }) => name === "RCTText";
  const wordsOf = view => view.props.accessibilityLabel ?? (isText(view) ? textOf(view) : "");

  const find = (name, among = all()) =>
    among.findLast(({ view }) => fits(wordsOf(view), name) || fits(view.props.testID ?? "", name))
      ?.view;

  const isTouchable = ({ view, around }) =>
    [view, ...around].every(
      ({ props }) => props.pointerEvents !== "none" && !props.accessibilityState?.disabled
    );

  const touch = view => {
    const finger = {
      identifier: 0,
      target: view.tag,
      // nothing is laid out: each has a place of its own, or a quick press would count as the second of two
      pageX: 100 * view.tag,
      pageY: 1,
      locationX: 1,
      locationY: 1,
      force: 1,
      timestamp: Date.now()
    };
    views.send(view, "topTouchStart", { ...finger, touches: [finger], changedTouches: [finger] });
    views.send(view, "topTouchEnd", { ...finger, touches: [], changedTouches: [finger] });
  };

  return {
    find,
    /** whether a reader was led to this */
    isReadFrom: name =>
      all().some(
        ({ view }) =>
          views.isReadFrom(view) && fits(view.props.accessibilityLabel ?? textOf(view), name)
      ),
    /** one that has no height yet is still loading */
    findPage: parts =>
      all().findLast(
        ({ view, around }) =>
          view.name === "RNCWebView" &&
          parts.every(part => view.props.newSource.html?.includes(part)) &&
          around.every(({ props }) => props.height !== 0)
      )?.view,
    /** says whether there was such a thing that can be pressed */
    press: name => {
      const view = find(name, all().filter(isTouchable));
      if (view) {
        touch(view);
      }
      return view !== undefined;
    },
    /** an iPhone's reader asks what it reads, and then all around it, to lead back */
    escapeFrom: name => {
      const { view, around } = all().findLast(({ view }) => fits(wordsOf(view), name));
      const asked = [view, ...around].find(({ props }) => props.onAccessibilityEscape);
      views.send(asked, "topAccessibilityEscape", {});
    },
    text: () =>
      all()
        .filter(({ view, around }) => wordsOf(view) && !around.some(isText))
        .map(({ view }) => wordsOf(view))
        .filter((words, index, others) => words !== others[index - 1])
        .join("\n")
  };
};
