// Stands in for applications that are no part of this project. It shows what the container hands to it.
function show() {
  const rows = Object.entries(window.microApp.getData() ?? {}).flatMap(([name, value]) => [
    Object.assign(document.createElement('dt'), { textContent: name }),
    Object.assign(document.createElement('dd'), { textContent: String(value) }),
  ])
  document.querySelector('.child-app dl').replaceChildren(...rows)
}

window[`micro-app-${window.__MICRO_APP_NAME__}`] = { mount: show, unmount() {} }
window.addEventListener('appstate-change', ({ detail }) => detail.appState === 'aftershow' && show())
