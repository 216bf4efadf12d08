const ink = "blur(4px) grayscale(1) invert(1) contrast(40)";

/** How the simulated system looks: quiet, so that the app is what one sees. */
export const systemStyle = `
/* as on phones: a double tap selects nothing but what is to be selected */
body { -webkit-user-select: none; user-select: none; }
input, textarea { -webkit-user-select: text; user-select: text; }
:where(:focus-visible) { border-radius: 8px; }
/* a place for readers: they mark it themselves */
[tabindex="-1"]:focus { outline: none; }
:focus-visible:not(textarea, input:not([type=checkbox]), [tabindex="-1"]) { outline: 2px solid #0b3ee3; outline-offset: var(--ring, 2px);
  box-shadow: 0 0 0 2px #fff; }
.system { position: fixed; inset: 0; overflow: hidden; pointer-events: none; z-index: 2147483000;
  font: 15px/1.4 system-ui, sans-serif; color: #0e0f13; --tint: #0b3ee3; }
.system > * { pointer-events: auto; box-sizing: border-box; }
.system-voice { position: absolute; }
/* heard, never seen */
.system-voice p { margin: 0; font-size: 0; line-height: 0; }
.system button { font: inherit; cursor: pointer; color: inherit; border: 0; background: none; }
.system button:focus-visible { outline: 3px solid #7f9cf5; outline-offset: -2px; }

.system-ink { display: block; mask: no-repeat center;
  -webkit-backdrop-filter: ${ink}; backdrop-filter: ${ink}; }
.system-status { position: absolute; inset: 0 0 auto; display: flex; align-items: center;
  justify-content: space-between; padding: 0 24px; }
.system > .system-status { pointer-events: none; }
.system-keys { position: absolute; inset: auto 0 0; display: flex; justify-content: space-evenly;
  align-items: center; z-index: 0; }
.system > .system-keys { pointer-events: none; }
.system-ground { position: absolute; inset: 0; width: 100%; height: 100%; z-index: -1; backdrop-filter: blur(5px); }
/* other browsers can't spread the page's own ground: they blur what lies below, and only a little, or the dark from
   beyond the screen's round corners would come in */
@supports (app-region: none) { .system-ground { backdrop-filter: url(#page-ground); } }
.system-home ~ .system-keys .system-ground { display: none; }
.system-keys button { pointer-events: auto; height: 100%; min-width: 72px; padding: 0;
  display: grid; place-items: center; }
.system-indicator { width: 134px; height: 5px; border-radius: 3px; }

.system-shade { position: absolute; inset: 0; background: rgba(14, 15, 19, .5); display: flex;
  align-items: center; justify-content: center; padding: 24px; animation: system-fade .16s; }
.system .system-outside { position: absolute; inset: 0; cursor: default; outline: none; }
.system-shade.low { align-items: flex-end; padding: 0; }
.system-dialog { position: relative; background: #fff; border-radius: 24px; padding: 24px 24px 16px; width: 100%;
  box-sizing: border-box; max-width: 320px; max-height: 90%; overflow: auto;
  box-shadow: 0 16px 48px rgba(0, 0, 0, .3); }
.system-dialog h2 { font-size: 19px; line-height: 1.3; margin: 0 0 8px; overflow-wrap: anywhere; }
.system-dialog p { margin: 0 0 16px; color: #474c5b; overflow-wrap: anywhere; white-space: pre-line; }
.system-dialog .buttons { display: flex; flex-wrap: wrap; gap: 4px; justify-content: flex-end; }
.system-dialog button { color: var(--tint); font-weight: 600; padding: 8px 14px; border-radius: 22px;
  min-height: 44px; }
.system-dialog button:hover { background: #eef1fb; }
.system-dialog button.destructive { color: #c02828; }
.low .system-dialog { border-radius: 28px 28px 0 0; max-width: none; padding-bottom: 48px;
  animation: system-rise .22s; }
.system-dialog .system-sensor { flex: 1 0 100%; display: grid; place-items: center; padding: 12px; }
.system-sensor svg { width: 64px; height: 64px; fill: none; stroke: var(--tint); stroke-width: 1.2;
  stroke-linecap: round; }
[data-os=ios] .system-shade:not(.low) .system-dialog { border-radius: 16px; max-width: 280px;
  text-align: center; padding: 20px 0 0; }
[data-os=ios] .system-shade:not(.low) :is(h2, p) { padding: 0 18px; }
[data-os=ios] .system-shade:not(.low) h2 { font-size: 17px; }
[data-os=ios] .system-shade:not(.low) .system-dialog .buttons { gap: 0; }
[data-os=ios] .system-shade:not(.low) .system-dialog button { flex: 1 0 50%; border-radius: 0;
  box-shadow: 0 0 0 .5px #d2d6e3; font-weight: 500; }
[data-os=ios] .system-shade:not(.low) .system-dialog button.cancel { font-weight: 700; }

.system-browser { position: absolute; inset: 0; background: #fff; border-radius: 16px 16px 0 0;
  display: flex; flex-direction: column; overflow: hidden; box-shadow: 0 0 0 100vh rgba(14, 15, 19, .5);
  animation: system-rise .22s; }
.system-browser header { display: flex; align-items: center; gap: 8px; padding: 4px 12px;
  background: #f4f5f8; border-bottom: 2px solid #e3e6ee; }
.system-browser header[aria-busy=true] { border-image: linear-gradient(90deg, var(--tint) 40%, #e3e6ee 40%) 1; }
.system-browser header span { flex: 1; overflow: hidden; text-overflow: ellipsis; white-space: nowrap;
  text-align: center; padding-right: 64px; color: #474c5b; font-size: 14px; }
.system-browser header button { color: var(--tint); font-weight: 600; min-height: 44px; padding: 0 8px; }
.system-browser p { margin: 0; padding: 24px; color: #474c5b; overflow-wrap: anywhere; }
.system-browser label { display: flex; gap: 12px; align-items: center; padding: 24px; font-size: 17px; }
.system-browser input { width: 20px; height: 20px; }
.system-browser b { display: block; color: #0e0f13; font-size: 18px; }

.system-desk { flex: 1; overflow: auto; display: flex; flex-direction: column; }
.system-desk :is(ol, ul) { list-style: none; margin: 0; padding: 16px; display: grid; gap: 12px; }
.system-desk li { overflow-wrap: anywhere; white-space: pre-line; }
.system-desk small { display: block; color: #474c5b; }
.system-desk ol li { padding: 12px 16px; border-radius: 16px; background: #f4f5f8; margin-right: 32px; }
.system-desk ol li.citizen { background: #e3eafc; margin: 0 0 0 32px; }
.system-desk ul button { width: 100%; text-align: left; padding: 12px 16px; border-radius: 16px; background: #f4f5f8; }
.system-desk ul b { font-size: 16px; max-height: 3lh; overflow: hidden; }
.system-desk form { display: flex; flex-direction: column; gap: 12px; padding: 16px; }
.system-desk textarea { font: inherit; font-size: 16px; min-height: 120px; padding: 12px; resize: none;
  border: 1px solid #6b7183; border-radius: 12px; field-sizing: content; }
.system-desk form p { padding: 0; }
.system-desk form button, .system-desk > button { min-height: 48px; border-radius: 12px; font-weight: 600;
  background: var(--tint); color: #fff; }
.system-desk > button { margin: 0 16px; }
.system-desk > button.plain { margin: 0; padding: 0 20px; text-align: left; background: none; color: var(--tint); }
.system-desk button:disabled { opacity: .5; cursor: default; }

.system-card-app { position: absolute; inset: 0; display: flex; flex-direction: column; gap: 12px;
  justify-content: flex-end; padding: 32px 24px 64px; background: #eaf0f6; animation: system-rise .22s; }
.system-card-app h2 { font-size: 32px; margin: 0; color: #17324d; }
.system-card-app p { font-size: 18px; margin: 0 0 auto; color: #435a70; }
.system-card-app button { min-height: 48px; border-radius: 8px; font-weight: 600; background: #17324d;
  color: #fff; }
.system-card-app button.plain { background: none; color: #17324d; }

.system-banner { position: absolute; left: 10px; right: 10px; animation: system-drop .25s; }
.system-note { display: block; width: 100%; text-align: left; padding: 12px 16px; border-radius: 18px;
  background: #fff; box-shadow: 0 8px 28px rgba(14, 15, 19, .22); overflow-wrap: anywhere; }
.system .system-note { background: #fff; color: #0e0f13; }
.system-note b { display: block; }

.system-home { position: absolute; inset: 0; display: flex; flex-direction: column; align-items: center;
  color: #fff; background: linear-gradient(170deg, #24407a, #5f84b8 60%, #b9cfe0); padding: 0 16px; }
.system-home.asleep { background: #000; color: #b6bccb; }
.system-home time { font-size: 72px; line-height: 1; font-weight: 300; }
.system-home p { margin: 8px 0 24px; }
.system-notes { flex: 1; width: 100%; display: grid; gap: 8px; align-content: start; overflow: auto; }
.system-app { display: grid; justify-items: center; gap: 6px; padding: 8px; border-radius: 16px; }
.system-app img { width: 60px; }
.system-wake { padding: 12px 20px; border-radius: 24px; }

@keyframes system-fade { from { opacity: 0; } }
@keyframes system-rise { from { transform: translateY(40px); opacity: 0; } }
@keyframes system-drop { from { transform: translateY(-80px); } }
@media (prefers-reduced-motion: reduce) { .system * { animation: none !important; } }
`;
