export const deskStyle = `
.desk { position: fixed; inset: 0; display: flex; gap: 48px; align-items: center; justify-content: center;
  padding: 24px; box-sizing: border-box; background: #e8ebf1; color: #0e0f13;
  font: 14px/1.45 system-ui, sans-serif; }
.desk-phone { flex: none; border-radius: 48px; padding: 12px; background: #0e0f13;
  box-shadow: 0 24px 64px rgba(14, 15, 19, .35), inset 0 0 0 2px #2b2e38; }
.desk-phone iframe { display: block; border: 0; border-radius: 36px; background: #fff; }
.desk-panel { width: 340px; max-height: 100%; overflow: auto; display: grid; gap: 16px; align-content: start; }
.desk-panel h1 { font-size: 20px; margin: 0; }
.desk-panel p { margin: 4px 0 0; color: #555c70; }
.desk-panel fieldset { border: 0; margin: 0; padding: 14px 16px; border-radius: 16px; background: #fff;
  display: grid; gap: 10px; min-width: 0; }
.desk-panel legend { float: left; font-weight: 600; padding: 0; }
.desk-panel .row { display: flex; flex-wrap: wrap; gap: 8px; }
.desk-panel button, .desk-panel select, .desk-panel input { font: inherit; min-height: 36px;
  border-radius: 18px; border: 1px solid #d2d6e3; background: #fff; color: inherit; padding: 0 14px; }
.desk-panel button { cursor: pointer; }
.desk-panel button:hover { background: #e7ecfc; }
.desk-panel button[aria-pressed=true] { background: #0b3ee3; border-color: #0b3ee3; color: #fff; }
.desk-panel :focus-visible { outline: 3px solid #9db2f4; outline-offset: 1px; }
.desk-panel label { display: flex; align-items: center; justify-content: space-between; gap: 12px; }
.desk-panel output { color: #555c70; overflow-wrap: anywhere; }
@media (max-width: 820px) {
  .desk { padding: 0; }
  .desk-panel { display: none; }
  .desk-phone { border-radius: 0; padding: 0; }
  .desk-phone iframe { width: 100vw !important; height: 100dvh !important; border-radius: 0; }
}
`;
