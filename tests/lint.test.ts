/**
 * The linter refuses imports against the floors or in a circle, colours that know no dark theme, forgotten sagas,
 * and readings that would stand still on the screen.
 */
import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join, normalize, resolve } from "node:path";
import { PATIENCE_MS } from "./patience";

const root = resolve(__dirname, "..");
const folder = mkdtempSync(join(tmpdir(), "lint-"));
afterAll(() => rmSync(folder, { recursive: true }));

const FLOORS = "plugin";
const COLORS = FLOORS;
const SAGAS = FLOORS;
const DRAWING = FLOORS;
const CIRCLE = "lint/suspicious/noImportCycles";
const HOMES = "lint/style/noRestrictedImports";

/** Each line stands in the file before it; the rule that refuses it, if one does, follows. */
const cases: ReadonlyArray<readonly [file: string, line: string, refusedBy?: string]> = [
  ["src/core/a.ts", 'export { a } from "@/app/config";'],
  ["src/core/b.ts", 'export { a } from "@/i18n/engine";', FLOORS],
  ["src/core/c.ts", 'export type { A } from "@/i18n/engine";'],
  ["src/core/d.ts", 'import type { A } from "@/ui/a"; export const a: A = 1;'],
  ["src/core/e.test.ts", 'export { a } from "@/i18n/engine";'],
  ["src/app/config/a.ts", 'export * from "@/core/a";'],
  ["src/app/config/b.ts", 'export * from "../store/a";', FLOORS],
  ["src/i18n/a.ts", 'export * from "@/features/services/api/types";'],
  ["src/features/services/api/a.ts", 'export * from "@/features/services/store/a";', FLOORS],
  ["src/features/services/store/a.ts", 'export * from "@/session/store/cie";'],
  ["src/features/services/store/b.ts", 'export * from "@/session/pin";', FLOORS],
  ["src/session/store/a.ts", 'import * as a from "react"; export const b = a;', FLOORS],
  ["src/session/a.ts", 'export * from "@/session/store/cie";'],
  ["src/session/b.ts", 'export * from "@/session/saga/login";', FLOORS],
  ["src/ui/a.ts", 'export * from "@/navigation/service/hooks";'],
  ["src/ui/b.ts", 'export * from "@/navigation/Container";', FLOORS],
  ["src/features/messages/a.ts", 'export * from "@/features/messages/screens/a";', FLOORS],
  ["src/features/messages/saga/a.ts", 'export * from "@/session/saga/login";'],
  ["src/features/messages/saga/b.ts", 'export * from "@/features/messages/screens/a";', FLOORS],
  ["src/features/messages/screens/a.ts", 'export * from "@/features/wallet/components/a";'],
  ["src/features/messages/screens/b.ts", 'export * from "@/features/messages/screens/a";'],
  ["src/features/messages/screens/c.ts", 'export * from "@/features/wallet/screens/a";', FLOORS],
  [
    "src/features/messages/screens/d.ts",
    'export const a = import("@/session/saga/login");',
    FLOORS
  ],
  ["src/features/paymentManager/screens/a.ts", 'export * from "@/app/startup/saga";', FLOORS],
  [
    "src/features/messages/saga/c.ts",
    'import { put } from "typed-redux-saga"; export function* a() { put({ type: "A" }); }',
    SAGAS
  ],
  [
    "src/session/saga/b.ts",
    'import { log } from "@/core/log"; function* a() { log(); } export function* b() { yield* a(); }'
  ],
  ["src/session/saga/c.ts", "function* a() {} export function* b() { a(); }", SAGAS],
  [
    "src/features/messages/machine/a.ts",
    'import { a } from "@/session/saga/login"; export function* b() { a(1, 2); }',
    SAGAS
  ],
  [
    "src/features/messages/machine/b.ts",
    'import { fail } from "./flow"; export function* a() { fail(); }'
  ],
  ["src/walletProtocol/a.ts", 'export * from "@/core/a"; export * from "@/walletProtocol/b";'],
  ["src/core/f.ts", 'export * from "@/walletProtocol/a";', FLOORS],
  ["src/walletProtocol/c.ts", 'export * from "@/api/backend/client";', FLOORS],
  ["src/app/startup/a.ts", 'export * from "@/features/messages/saga/a";'],
  ["src/features/wallet/analytics.ts", 'export { mixpanelTrack } from "@/analytics/client";'],
  ["src/features/wallet/a.ts", 'export { mixpanelTrack } from "@/analytics/client";', FLOORS],
  ["src/session/saga/a.ts", 'import { tech } from "@/analytics/events"; tech("A");', FLOORS],
  ["src/app/startup/b.ts", 'export const a = import("mixpanel-react-native");', FLOORS],
  ["src/circle/a.ts", 'export { b } from "@/circle/b"; export const a = 1;', CIRCLE],
  ["src/circle/b.ts", 'import { a } from "@/circle/a"; export const b = a;', CIRCLE],
  ["src/design/a.ts", 'import { View } from "react-native"; export const a = View;'],
  ["src/design/b.ts", 'import { Platform } from "react-native"; export const a = Platform;', HOMES],
  ["src/design/c.ts", 'export * from "expo-clipboard";', HOMES],
  ["src/app/store/a.ts", 'export { persistReducer } from "redux-persist";', HOMES],
  ["src/app/saga/a.ts", 'export { takeEvery } from "typed-redux-saga";', HOMES],
  ["src/platform/a.ts", 'export * from "expo-clipboard";'],
  ["src/features/a/screens/a.tsx", 'export const a = { backgroundColor: "white" };', COLORS],
  [
    "src/features/a/screens/b.tsx",
    "export const a = { backgroundColor: ZelvoColors.white };",
    COLORS
  ],
  [
    "src/features/a/screens/c.tsx",
    'export const a = { backgroundColor: ZelvoColors["grey-50"] };',
    COLORS
  ],
  ["src/features/a/screens/d.tsx", 'export const a = <Body color="grey-700" />;', COLORS],
  [
    "src/features/a/screens/e.tsx",
    'export const a = { backgroundColor: ZelvoColors[theme["appBackground-primary"]] };'
  ],
  ["src/features/a/screens/f.tsx", 'export const a = { backgroundColor: "transparent" };'],
  ["src/features/a/screens/g.tsx", 'export const a = <Body color="white" />;'],
  ["src/design/d.tsx", 'export const a = { backgroundColor: "white" };'],
  ["src/ui/c.tsx", "export const A = () => <B onPress={() => Date.now()} day={new Date(0)} />;"],
  ["src/ui/d.tsx", "export const useA = () => useState(() => a(store.getState()));"],
  ["src/ui/e.tsx", "export const A = () => <B day={new Date()} />;", DRAWING],
  ["src/ui/f.tsx", "export const A = memo(() => { const b = a(getState()); return b; });", DRAWING],
  ["src/ui/g.ts", "export const useA = () => useMemo(() => Date.now(), []);", DRAWING]
];

interface Report {
  diagnostics: ReadonlyArray<{ category: string; location: { path: string } }>;
}

it("refuses what goes against the rules, and nothing else", () => {
  for (const name of ["biome.json", "lint", "package.json", "tsconfig.json", ".gitignore"]) {
    cpSync(join(root, name), join(folder, name), { recursive: true });
  }
  for (const [file, line] of cases) {
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    writeFileSync(join(folder, file), line);
  }
  const biome = require.resolve("@biomejs/biome/bin/biome");
  const { stdout } = spawnSync(
    process.execPath,
    [biome, "lint", "--reporter=json", "--max-diagnostics=none", "src"],
    { cwd: folder, encoding: "utf8", timeout: PATIENCE_MS }
  );
  const { diagnostics }: Report = JSON.parse(stdout);
  const refused = diagnostics
    .filter(({ category }) => [FLOORS, CIRCLE, HOMES].includes(category))
    .map(({ category, location }) => `${location.path}: ${category}`);
  const expected = cases.flatMap(([file, , rule]) => (rule ? [`${normalize(file)}: ${rule}`] : []));
  expect(refused.sort()).toEqual(expected.sort());
});
