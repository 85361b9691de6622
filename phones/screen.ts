import type { Windows } from './windows';

/** A view as the native side knows it. React Native never changes one: it makes a copy with the same tag. */
export interface View {
  tag: number;
  kind: string;
  props: Record<string, unknown>;
  children: View[];
  /** React's own view, to which events go. */
  owner: object;
}
type Listener = (owner: object, event: string, data: object) => void;

/** The native side of React Native's renderer. It keeps the views that a phone would draw, and tells them of events. */
export class Screen {
  private views: View[] = [];
  /** The latest drawing's, which covers all others. */
  private root = 0;
  private listener!: Listener;
  private priority = 0;
  private readonly kinds = new Set<string>();

  constructor(
    private readonly windows: Windows,
    private readonly checkKind: (kind: string) => void,
    private readonly fail: (message: string) => void,
  ) {}

  readonly renderer = {
    createNode: (tag: number, kind: string, root: number, props: object, owner: object): View => {
      if (!this.kinds.has(kind)) this.checkKind(kind);
      this.kinds.add(kind);
      // By this key, Reanimated knows a native object, which it doesn't copy.
      const native = { REANIMATED_MAGIC_KEY: true };
      return { ...native, tag, kind, props: { ...props }, children: [], owner };
    },
    cloneNodeWithNewChildren: (view: View) => copy(view, []),
    cloneNodeWithNewProps: (view: View, props: object) => copy(view, [...view.children], props),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) => copy(view, [], props),
    appendChild: (parent: View, child: View) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: () => [],
    appendChildToSet: (set: View[], view: View) => set.push(view),
    completeRoot: (root: number, set: View[]) => {
      if (root < this.root) return;
      this.root = root;
      this.views = set;
      const views = [...within(set)];
      if (views.some(isLeftOut))
        this.fail('Nobody can press a view that only has a place. It needs collapsable={false}.');
      const nameless = views.find(isNameless);
      if (nameless) this.fail(`A screen reader has no name for this control: ${outline(nameless)}`);
      this.windows.follow(set);
    },
    registerEventHandler: (listener: Listener) => {
      this.listener = listener;
    },
    unstable_DiscreteEventPriority: 1,
    unstable_getCurrentEventPriority: () => this.priority,
    configureNextLayoutAnimation: () => undefined,
    dispatchCommand: () => undefined,
    setIsJSResponder: () => undefined,
  };

  /** React draws at once what a user does, and everything else when there is time. */
  emit(view: View, event: string, data: object) {
    this.priority = 1;
    this.listener(view.owner, event, { target: view.tag, ...data });
    this.priority = 0;
  }

  /** Around this one. React Native looks there for who else is to hear of an event. */
  parentOf({ tag }: View) {
    return [...within(this.views)].find(({ children }) => children.some((child) => child.tag === tag));
  }

  /** What the user can reach. */
  front() {
    return this.windows.front(this.views);
  }
}

const copy = (view: View, children: View[], props?: object) => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

/** React Native makes no view of one that only has a place, so that a press goes through it. */
const isLeftOut = ({ kind, props, children }: View) =>
  kind === 'RCTView' &&
  props.position === 'absolute' &&
  children.length === 0 &&
  Object.keys(props).every((name) => /^(position|top|bottom|start|end|left|right)$/.test(name));

export const isText = ({ kind }: View) => /^RCT(Selectable)?Text$/.test(kind);

/** Icons are letters of a private alphabet. */
export const textOf = (view: View): string =>
  view.kind === 'RCTRawText'
    ? String(view.props.text).replace(/\p{Co}/gu, '')
    : view.children.map(textOf).join('');

/** What a screen reader says of a view: its label or, without one, all that it holds. */
const nameOf = (view: View): string => {
  const { accessibilityLabel, accessibilityElementsHidden, placeholder } = view.props;
  if (accessibilityElementsHidden) return '';
  const own = accessibilityLabel || placeholder;
  return own ? String(own) : isText(view) ? textOf(view) : view.children.map(nameOf).join('');
};

/** Screen readers stop at these views. */
const isControl = ({ kind, props }: View) => props.accessible === true || /Switch$/.test(kind);
const isNameless = (view: View) => isControl(view) && !isText(view) && !nameOf(view).trim();

const outline = ({ kind, props, children }: View): string =>
  `${kind} ${JSON.stringify(props)} [${children.map(outline).join()}]`.slice(0, 1000);

export const isWindow = ({ kind }: View) => kind === 'ModalHostView';

/** These views and all that they hold. */
export function* within(views: View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* within(view.children);
  }
}

/** What these views show, with or without the windows that they open. */
export function* shown(views: View[], withWindows = true): Generator<View> {
  for (const view of views) {
    if (view.props.display === 'none' || view.props.activityState === 0) continue;
    if (!withWindows && isWindow(view)) continue;
    yield view;
    yield* shown(view.kind === 'RNSScreenStack' ? view.children.slice(-1) : view.children, withWindows);
  }
}
