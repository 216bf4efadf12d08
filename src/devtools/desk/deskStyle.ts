export const deskStyle = `
.desk { --ground: #eceef3; --card: #fff; --ink: #12141b; --soft: #5a6175; --line: #dcdfe8; --tint: #0b3ee3;
  --tinted: #e9eefd; color-scheme: light dark; position: fixed; inset: 0; display: flex; gap: 56px;
  align-items: center; justify-content: safe center; padding: 0 24px; box-sizing: border-box;
  background: var(--ground); color: var(--ink); font: 14px/1.45 system-ui, sans-serif; }
@media (prefers-color-scheme: dark) {
  .desk { --ground: #16181f; --card: #20232d; --ink: #eef0f6; --soft: #a3aabd; --line: #363b4a;
    --tint: #8fa8ff; --tinted: #2a3150; }
}
.desk-phone { flex: none; position: relative; box-sizing: content-box; padding: 11px; border-radius: 55px;
  background: #0c0d11; box-shadow: 0 0 0 2px #3b3f4b, 0 2px 4px 2px rgba(14, 15, 19, .3),
  0 32px 64px -16px rgba(14, 15, 19, .4); }
/* lies over the screen's corners: a rounded screen would smear them into what the system blurs */
.desk-edge { position: absolute; inset: 0; border: 11px solid #0c0d11; border-radius: 55px; pointer-events: none; }
.desk-phone::before { content: ""; position: absolute; right: -5px; top: 180px; width: 3px; height: 76px;
  border-radius: 0 3px 3px 0; background: #3b3f4b; }
.desk-phone::after { content: ""; position: absolute; left: 50%; translate: -50%; top: 18px; width: 11px;
  height: 11px; border-radius: 9px; background: #0c0d11; pointer-events: none; }
.desk-phone[data-os=ios]::after { top: 22px; width: 96px; height: 27px; border-radius: 14px; }
.desk-phone iframe { display: block; width: 100%; height: 100%; border: 0; border-radius: 18px;
  background: #fff; color-scheme: light; }

.desk-panel { box-sizing: border-box; width: 372px; max-height: 100%; overflow: auto; padding: 32px 4px;
  display: grid; gap: 12px; align-content: start; scrollbar-width: thin; }
.desk-panel h1 { font-size: 20px; margin: 0 0 4px; }
.desk-panel fieldset { border: 0; margin: 0; padding: 12px 14px 14px; border-radius: 16px;
  background: var(--card); min-width: 0; }
.desk-panel legend { float: left; width: 100%; font-weight: 600; padding: 0; margin-bottom: 8px; }
.desk-panel .row { clear: both; display: flex; flex-wrap: wrap; gap: 6px; align-items: center; }
.desk-panel .row > form { display: flex; gap: 6px; flex: 1 0 100%; }
.desk-panel input { flex: 1; min-width: 0; }
.desk button, .desk select, .desk input { font: inherit; box-sizing: border-box; min-height: 34px;
  border-radius: 10px; border: 1px solid var(--line); background: var(--card); color: inherit; padding: 0 11px; }
.desk select { max-width: 100%; }
.desk button { cursor: pointer; }
.desk button:hover:enabled { background: var(--tinted); }
.desk button:disabled { color: var(--soft); opacity: .6; cursor: default; }
.desk button[aria-pressed=true] { background: var(--tinted); border-color: var(--tint); color: var(--tint);
  font-weight: 600; }
.desk :focus-visible { outline: 2px solid var(--tint); outline-offset: 1px; }
.desk-panel :is(output, p, ul) { flex: 1 0 100%; margin: 0; padding: 0; color: var(--soft); list-style: none;
  overflow-wrap: anywhere; }
.desk-panel output:empty { display: none; }
.desk-panel a { color: var(--tint); }
.desk .desk-handle { display: none; }

@media (max-width: 880px) {
  .desk { padding: 0; }
  .desk .desk-phone { position: absolute; inset: 0; width: 100% !important; height: 100% !important;
    zoom: 1 !important; padding: 0; border-radius: 0; }
  .desk-phone::before, .desk-phone::after, .desk-edge { display: none; }
  .desk-phone iframe { border-radius: 0; }
  .desk .desk-handle { display: block; position: absolute; z-index: 1; right: -6px; top: 50%; height: auto;
    padding: 12px 6px; writing-mode: vertical-rl; font-size: 12px; opacity: .85; }
  .desk-panel { display: none; }
  .desk.open .desk-panel { display: grid; position: absolute; inset: 0; width: auto; max-height: none;
    padding: 24px 44px 24px 16px; background: var(--ground); }
}
`;
