/** How the simulated system looks: quiet, so that the app is what one sees. */
export const systemStyle = `
.system { position: fixed; inset: 0; pointer-events: none; z-index: 2147483000;
  font: 14px/1.4 system-ui, sans-serif; color: #0e0f13; }
.system > * { pointer-events: auto; }
.system button { font: inherit; cursor: pointer; }
.system-bar { position: absolute; left: 0; right: 0; top: 0; display: flex; align-items: center;
  justify-content: space-between; padding: 0 20px; font-size: 12px; font-weight: 600;
  pointer-events: none; mix-blend-mode: difference; color: #fff; }
.system-home { position: absolute; left: 0; right: 0; bottom: 0; display: flex; align-items: center;
  justify-content: center; pointer-events: none; }
.system-home i { width: 120px; height: 4px; border-radius: 2px; background: #fff;
  mix-blend-mode: difference; opacity: .8; }
.system-back { position: absolute; left: 24px; bottom: 0; border: 0; background: none; padding: 0 12px;
  color: #fff; mix-blend-mode: difference; font-size: 16px !important; }
.system-shade { position: absolute; inset: 0; background: rgba(14, 15, 19, .45); display: flex;
  align-items: center; justify-content: center; padding: 24px; }
.system-shade.low { align-items: flex-end; padding: 0; }
.system-dialog { background: #fff; border-radius: 24px; padding: 24px; width: 100%; max-width: 312px;
  box-shadow: 0 12px 40px rgba(0, 0, 0, .3); max-height: 90%; overflow: auto; }
.low .system-dialog { border-radius: 24px 24px 0 0; max-width: none; padding-bottom: 40px; }
.system-dialog h2 { font-size: 18px; line-height: 1.3; margin: 0 0 8px; }
.system-dialog p { margin: 0 0 20px; overflow-wrap: anywhere; }
.system-dialog div { display: flex; flex-wrap: wrap; gap: 8px; justify-content: flex-end; }
.system-dialog button { border: 0; background: none; color: #0b3ee3; font-weight: 600; padding: 10px 12px;
  border-radius: 20px; min-height: 44px; }
.system-dialog button:hover, .system-dialog button:focus-visible { background: #e7ecfc; }
.system-dialog button.destructive { color: #d13333; }
.system-browser { position: absolute; inset: 24px 0 0; background: #fff; border-radius: 16px 16px 0 0;
  display: flex; flex-direction: column; overflow: hidden; }
.system-browser header { display: flex; align-items: center; gap: 12px; padding: 8px 12px;
  background: #f4f5f8; }
.system-browser header span { flex: 1; overflow: hidden; text-overflow: ellipsis; white-space: nowrap;
  color: #555c70; }
.system-browser header button { border: 0; background: none; color: #0b3ee3; font-weight: 600;
  min-height: 44px; padding: 0 8px; }
.system-notice { position: absolute; left: 12px; right: 12px; top: 32px; background: #fff; border: 0;
  border-radius: 16px; padding: 12px 16px; text-align: left; box-shadow: 0 8px 24px rgba(0, 0, 0, .25); }
.system-notice b { display: block; }
.system-away { position: absolute; inset: 0; border: 0; background: linear-gradient(160deg, #0b3ee3, #00c5ca);
  color: #fff; font-size: 18px !important; }
.system-away.asleep { background: #000; color: #636b82; }
`;
