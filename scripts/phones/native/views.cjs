/** The phone's side of React Native's renderer: keeps what is drawn, and hands touches back. */
const vm = require("node:vm");

// libraries copy the nodes they are given: all that is native lies where they don't look
const STATE = Symbol.for("native state");
const SIZE = { width: 390, height: 844 };
const TEXT_HEIGHT = 300;

const nodeOf = state => ({ [STATE]: state });

/** A removed property arrives as null. */
const changed = (state, { props = {}, children = state.children }) =>
  nodeOf({ ...state, props: { ...state.props, ...props }, children: [...children] });

module.exports = ({ onDrawn, isMoving }) => {
  /** what each surface holds, by its tag */
  const drawn = new Map();
  let shown;
  let dispatch;
  const laidOut = new Set();
  /** by its tag, where the reader was led last */
  let readFrom;
  const mounted = new Set();
  const mount = node => {
    mounted.add(node[STATE].tag);
    node[STATE].children.forEach(mount);
  };
  const pages = new Map();
  /** what animations have changed since, by the view's tag */
  const animated = new Map();
  const send = (view, event, details) => dispatch(view.instance, event, details);
  /** A view that asks for it is told its place once, and a web view that its page is there. */
  const layOut = node => {
    const view = node[STATE];
    if (view.props.onLayout && !laidOut.has(view.tag)) {
      laidOut.add(view.tag);
      setTimeout(() => send(view, "topLayout", { layout: { x: 0, y: 0, ...SIZE } }));
    }
    const { html, uri: url = "about:blank" } = view.props.newSource ?? {};
    const page = html ?? url;
    if (view.name === "RNCWebView" && pages.get(view.tag) !== page) {
      pages.set(view.tag, page);
      setTimeout(() => send(view, "topLoadingFinish", { url, title: "", loading: false }));
    }
    view.children.forEach(layOut);
  };
  /** The app asks a page for its height, and shows it when it knows. */
  const runInPage = (view, script) => {
    const postMessage = data => setTimeout(() => send(view, "topMessage", { data }));
    const document = { body: { scrollHeight: TEXT_HEIGHT }, fonts: { ready: Promise.resolve() } };
    vm.runInNewContext(script, { document, window: { ReactNativeWebView: { postMessage } } });
  };
  const frame = callback => callback(0, 0, SIZE.width, SIZE.height, 0, 0);
  const nothing = () => undefined;
  const measuring = {
    measure: (_node, callback) => void setTimeout(() => frame(callback)),
    measureInWindow: (_node, callback) => void setTimeout(() => frame(callback)),
    measureLayout: (_node, _relative, _onFail, callback) => void setTimeout(() => frame(callback)),
    getBoundingClientRect: () => [0, 0, SIZE.width, SIZE.height],
    compareDocumentPosition: () => 0,
    setNativeProps: nothing
  };
  const manager = {
    ...measuring,
    createNode: (tag, name, _root, props, instance) =>
      nodeOf({ tag, name, props: props ?? {}, instance, children: [] }),
    cloneNode: node => changed(node[STATE], {}),
    cloneNodeWithNewChildren: (node, children = []) => changed(node[STATE], { children }),
    cloneNodeWithNewProps: (node, props) => changed(node[STATE], { props }),
    cloneNodeWithNewChildrenAndProps: (node, props) =>
      changed(node[STATE], { props, children: [] }),
    appendChild: (parent, child) => {
      parent[STATE].children.push(child);
      return parent;
    },
    createChildSet: () => [],
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot: (surface, set) => {
      drawn.set(surface, set);
      set.forEach(layOut);
      // the phone follows once the script pauses
      setTimeout(() => set.forEach(mount));
      onDrawn();
    },
    registerEventHandler: handler => {
      dispatch = handler;
    },
    findShadowNodeByTag_DEPRECATED: () => null,
    configureNextLayoutAnimation: nothing,
    sendAccessibilityEvent: (node, event) => {
      const { tag } = node[STATE];
      // readers follow neither to what isn't there yet nor to what moves
      if (event === "focus" && mounted.has(tag) && !isMoving()) {
        readFrom = tag;
        onDrawn();
      }
    },
    dispatchCommand: (node, command, args) => {
      if (command === "injectJavaScript") {
        runInPage(node[STATE], args[0]);
      } else if (command === "scrollTo") {
        const [x, y] = args;
        const contentOffset = { x, y };
        const place = { contentOffset, contentSize: SIZE, layoutMeasurement: SIZE };
        setTimeout(() => send(node[STATE], "topScroll", place));
      }
    },
    setIsJSResponder: nothing,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32
  };
  return {
    manager,
    modules: {
      NativeDOMCxx: { ...measuring, linkRootNode: () => nodeOf({ props: {}, children: [] }) }
    },
    size: SIZE,
    animate: (node, props) => {
      const { tag } = node[STATE];
      animated.set(tag, { ...animated.get(tag), ...props });
      onDrawn();
    },
    propsOf: ({ tag, props }) => ({ ...props, ...animated.get(tag) }),
    /** the screen has room for one surface */
    show: surface => {
      shown = surface;
    },
    drawn: () => (drawn.get(shown) ?? []).map(node => node[STATE]),
    isReadFrom: ({ tag }) => tag === readFrom,
    childrenOf: view => view.children.map(node => node[STATE]),
    send
  };
};
