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
.desk-phone iframe { display: block; width: 100%; height: 100%; border: 0; border-radius: 24px;
  /* white until a page shows, but for the edge, which a browser may round to show a line of it */
  background: linear-gradient(#fff, #fff) center / calc(100% - 4px) calc(100% - 4px) no-repeat #0c0d11;
  color-scheme: light; }

.desk-panel { box-sizing: border-box; width: 384px; max-height: 100%; overflow: auto; padding: 28px 4px;
  display: grid; gap: 12px; align-content: start; scrollbar-width: thin; }
.desk-panel h1 { font-size: 20px; line-height: 1.2; margin: 0 0 8px; }
/* an answer beside the buttons moves nothing */
.desk-panel header .row { min-height: 42px; }
.desk-panel header button { font-weight: 600; }
.desk-panel header output { flex: 1 1 170px; }
.desk-panel .groups { display: grid; gap: 12px; align-content: start; min-width: 0; }
.desk-panel details { border-radius: 16px; background: var(--card); min-width: 0; }
.desk-panel summary { display: flex; align-items: center; justify-content: space-between; padding: 10px 14px;
  border-radius: 16px; font-weight: 600; cursor: pointer; list-style: none; }
.desk-panel summary::-webkit-details-marker { display: none; }
.desk-panel summary::after { content: ""; width: 6px; height: 6px; margin: 0 3px; border: solid var(--soft);
  border-width: 0 2px 2px 0; rotate: 45deg; translate: 0 -2px; }
.desk-panel [open] > summary::after { rotate: -135deg; translate: 0 2px; }
.desk-panel summary:hover { color: var(--tint); }
/* many, and folded: one card, with a line between two */
.desk-panel .list { gap: 0; align-self: start; border-radius: 16px; background: var(--card); }
.desk-panel .list details { background: none; }
.desk-panel .list details + details { border-top: 1px solid var(--line); border-radius: 0; }
.desk-panel .list summary { font-weight: 400; padding: 6px 14px; }
.desk-panel .list [open] > summary { font-weight: 600; }
.desk-panel .row { display: flex; flex-wrap: wrap; gap: 6px; align-items: center; border: 0; margin: 0; padding: 0;
  min-width: 0; }
.desk-panel details > .row { padding: 0 14px 14px; }
.desk-panel .row > form { display: flex; gap: 6px; flex: 1 0 100%; }
.desk-panel form input { flex: 1; min-width: 0; }
.desk-panel .choice { flex: 1 0 100%; min-width: 0; display: flex; flex-wrap: wrap; gap: 4px 10px; align-items: center;
  line-height: 1.25; }
.desk-panel .choice span { flex: 1 0 calc(40% - 10px); }
/* what is longer stands below its name */
.desk-panel .choice select { flex: 999 0 auto; min-width: 60%; max-width: 100%; text-overflow: ellipsis; }
.desk button, .desk select, .desk form input, .desk .file { font: inherit; box-sizing: border-box; min-height: 34px;
  border-radius: 10px; border: 1px solid var(--line); background: var(--card); color: inherit; padding: 0 11px; }
.desk button, .desk .file { cursor: pointer; }
.desk :is(button:enabled, .file):hover { background: var(--tinted); }
.desk button:disabled { color: var(--soft); opacity: .6; cursor: default; }
.desk button[aria-pressed=true] { background: var(--tinted); border-color: var(--tint); color: var(--tint); }
/* the browser's own button would speak the browser's language */
.desk .file { position: relative; display: grid; place-items: center; }
.desk .file input { position: absolute; width: 1px; height: 1px; opacity: 0; }
.desk :is(:focus-visible, .file:focus-within) { outline: 2px solid var(--tint); outline-offset: 1px; }
.desk-panel :is(output, p, ul) { flex: 1 0 100%; margin: 0; padding: 0; color: var(--soft); list-style: none;
  overflow-wrap: anywhere; }
/* readers only hear what changes in a place that is there already */
.desk-panel output { order: 1; }
.desk-panel output:empty { position: absolute; }
.desk-panel a { color: var(--tint); }
.desk .desk-handle { display: none; }

@media (min-width: 1264px) {
  .desk-panel { width: 776px; grid-template: auto auto 1fr / 1fr 1fr; }
  .desk-panel header { grid-column: 1 / -1; }
  .desk-panel header + .groups { grid-row: 2 / 4; }
  .desk-panel .list { grid-column: 2; }
}
@media (min-width: 1680px) {
  .desk-panel { width: 1160px; grid-template: auto 1fr / 1fr 1fr 1fr; }
  .desk-panel header + .groups { grid-row: 2; }
  .desk-panel .list { grid-column: 3; }
}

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
